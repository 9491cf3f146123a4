/*
 * Signs in a vehicle owner, saves a new vehicle, then loads the garage and adds a reminder to a
 * vehicle picked from it, which need not be the new one. The second half runs only while the page
 * is still mounted.
 */
import { GarageVehicleDraft } from '~/features/customer_app/garage/GarageVehicleDraft';
import { garageProvider, remindersProvider } from '~/features/customer_app/garage/garageProviders';
import { newGarageReminder } from '~/features/customer_app/garage/newGarageReminder';
import type { Errand } from '../Errand';
import { signInVehicleOwner } from '../signInVehicleOwner';

/** A vehicle owner adds a vehicle to the garage, and a reminder to one that is there. */
const errand: Errand = {
  path: '/m/garaj/yeni',
  async play(page) {
    const { container } = page.context;
    const { dice } = page.day;
    await signInVehicleOwner(page, 'zeynep@example.com');
    const draft = new GarageVehicleDraft(container);
    // A next number of 7 gives '34 GRJ 0007'; above 9999 the plate just grows longer.
    draft.plate.text = `34 GRJ ${String(page.day.nextNumber()).padStart(4, '0')}`;
    draft.nickname.text = page.text('Araba');
    await page.save(() => draft.save(), {
      table: 'garage',
      fields: { plate_display: draft.plate.text, nickname: draft.nickname.text },
      // Changes the draft itself, so the next draft.save() sends the longer nickname. The plate
      // stays, and only the changed field is returned.
      correct: () => {
        draft.nickname.text += ' Kırmızı';
        return { nickname: draft.nickname.text };
      },
    });
    if (!page.context.mounted) return;

    const vehicle = dice.pick(await page.load(garageProvider));
    const { reminders } = await page.load(remindersProvider(vehicle.id));
    // Collected before the add, so the new reminder cannot be among them.
    const known = reminders.map(({ id }) => id);
    const add = newGarageReminder(container, vehicle.id, known);
    const label = page.text('Bakım');
    await page.save(() => add({ type: 'custom', label, dueKm: 95_000 }), {
      table: 'garageReminders',
      fields: { label, garage_id: vehicle.id },
    });
  },
};
export default errand;
