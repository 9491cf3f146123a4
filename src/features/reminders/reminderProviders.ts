/*
 * Binds three reads of the reminder repository to providers that screens can watch: what is due
 * and the stats for the workshop, and the rules of a vehicle by its id.
 */
import { reminderRepositoryProvider } from '~/data/providers/reminderRepositoryProvider';
import { recordData, workshopData } from '~/features/providers/serverData';

export const dueRemindersProvider = workshopData(
  'dueReminders',
  reminderRepositoryProvider,
  (reminders) => reminders.getDueReminders(),
  [],
);

export const reminderStatsProvider = workshopData(
  'reminderStats',
  reminderRepositoryProvider,
  (reminders) => reminders.getStats(),
  { activeRules: 0, headline: '' },
);

export const vehicleRemindersProvider = recordData(
  'vehicleReminders',
  reminderRepositoryProvider,
  (reminders, vehicleId) => reminders.getVehicleReminders(vehicleId),
);
