/*
 * Binds an unassigned card to a vehicle that has none, and gives up if no such card is left.
 */
import { bindCardProvider } from '~/features/cards/bindCardProvider';
import { vehiclesProvider } from '~/features/providers/vehicles';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

/** Gives the owner of a vehicle one of the blank cards. */
const errand: Errand = {
  path: '/vehicles',
  async play(page) {
    const { cards } = page.day.world;
    // Asks the world's rows, whose vehicle ids are turned to text to match the app's.
    const hasCard = (vehicleId: string) => cards.some(({ vehicle_id }) => String(vehicle_id) === vehicleId);
    const { id } = await page.choose(vehiclesProvider(), (vehicle) => !hasCard(vehicle.id));
    // Looked up after the wait for a vehicle, so a card that was bound meanwhile is not taken.
    const blank = cards.find(({ status }) => status === 'unassigned');
    if (!blank) throw new GaveUp();
    await page.save(() => page.read(bindCardProvider)({ code: blank.serial, vehicleId: id }), {
      table: 'cards',
      id: String(blank.id),
      fields: { vehicle_id: id },
    });
  },
};
export default errand;
