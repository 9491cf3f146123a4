/*
 * Adds an oil reminder, with a note typed for it, to a chosen vehicle.
 */
import { vehiclesProvider } from '~/features/providers/vehicles';
import { newReminder } from '~/features/reminders/newReminder';
import { vehicleRemindersProvider } from '~/features/reminders/reminderProviders';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/reminders',
  async play(page) {
    const { id } = await page.choose(vehiclesProvider());
    await page.load(vehicleRemindersProvider(id));
    // Made after the vehicle's reminders have loaded, and outside the closure, so that repeated
    // runs share one creation.
    const creation = newReminder(page.context.container, id);
    const note = page.text('Hatırlatma');
    await page.save(() => creation.save({ type: 'oil', dueKm: 150_000, note }), {
      table: 'reminders',
      fields: { note, vehicle_id: id },
    });
  },
};
export default errand;
