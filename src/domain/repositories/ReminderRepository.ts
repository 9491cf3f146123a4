import type { Moment } from '~/core/utils/moment';
import type { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import type { ReminderStats } from '~/domain/entities/ReminderStats';

export interface NewReminder {
  readonly type: string;
  readonly dueDate?: Moment;
  readonly dueKm?: number;
  readonly note?: string;
}

export interface ReminderRepository {
  getVehicleReminders(vehicleId: string): Promise<MaintenanceReminder[]>;
  /** Of all vehicles, what is due within 30 days. */
  getDueReminders(): Promise<MaintenanceReminder[]>;
  getStats(): Promise<ReminderStats>;
  /** Adds one to those of the vehicle that the user has `known` before. */
  createReminder(
    vehicleId: string,
    reminder: NewReminder,
    known?: readonly MaintenanceReminder[],
  ): Promise<MaintenanceReminder>;
  updateReminder(reminderId: string, isActive: boolean): Promise<MaintenanceReminder>;
  /** Counts one more message to the customer, on top of those that the user has seen. */
  markNotified(reminder: Pick<MaintenanceReminder, 'id' | 'notifiedCount'>): Promise<MaintenanceReminder>;
}
