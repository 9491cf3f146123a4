import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import { ReminderStats } from '~/domain/entities/ReminderStats';
import type { NewReminder, ReminderRepository } from '~/domain/repositories/ReminderRepository';
import { creates, sets, unlooked } from './acts';
import { ops } from './requests';

const HORIZON_DAYS = 30;

export class ApiReminderRepository implements ReminderRepository {
  async getVehicleReminders(vehicleId: string) {
    return list(await ops.get(path`/vehicles/${vehicleId}/reminders`)).map(MaintenanceReminder.fromJson);
  }

  async getDueReminders() {
    return list(await ops.get('/reminders/due', { days: HORIZON_DAYS })).map(MaintenanceReminder.fromJson);
  }

  async getStats() {
    return ReminderStats.fromJson(one(await ops.get('/reminders/stats')));
  }

  async createReminder(
    vehicleId: string,
    { type, dueDate, dueKm, note }: NewReminder,
    { idempotencyKey }: { idempotencyKey?: string } = {},
  ) {
    const reminder = {
      type,
      due_date: dueDate && IstanbulTime.ymd(dueDate),
      due_km: dueKm,
      note: note || undefined,
    };
    const created = await ops.post(path`/vehicles/${vehicleId}/reminders`, reminder, creates(idempotencyKey));
    return MaintenanceReminder.fromJson(one(created));
  }

  async updateReminder(reminderId: string, isActive: boolean) {
    return MaintenanceReminder.fromJson(
      one(await ops.put(path`/reminders/${reminderId}`, { is_active: isActive }, sets)),
    );
  }

  async markNotified(reminderId: string) {
    return MaintenanceReminder.fromJson(
      one(await ops.post(path`/reminders/${reminderId}/mark-notified`, undefined, unlooked)),
    );
  }
}
