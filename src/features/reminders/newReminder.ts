import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { reminderRepositoryProvider } from '~/data/providers/reminderRepositoryProvider';
import type { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import type { NewReminder } from '~/domain/repositories/ReminderRepository';
import { vehicleRemindersProvider } from './reminderProviders';

/**
 * For the form of a new rule. None can be changed: what is corrected after a lost reply switches off the one that was
 * made.
 */
export function newReminder(container: Container, vehicleId: string): CreateOnce<NewReminder, MaintenanceReminder> {
  const reminders = container.read(reminderRepositoryProvider);
  return new CreateOnce({
    create: (reminder) =>
      reminders.createReminder(vehicleId, reminder, container.read(vehicleRemindersProvider(vehicleId)).value),
    update: async ({ id }) => {
      await reminders.updateReminder(id, false);
      return undefined;
    },
    isOther: (sent, { type }) => sent.type !== type,
  });
}
