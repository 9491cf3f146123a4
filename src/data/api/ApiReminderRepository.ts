/*
 * Reads, creates and changes maintenance reminders and turns the replies into entities. Creating
 * and marking as notified each hand along a lookup that can recognise their result among the
 * stored reminders, while switching a reminder on or off just sends the wanted state. DUE serves
 * both the list of due reminders and the lookup after marking, so the two look at the same days.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { integer, type JsonObject, list, one, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import { ReminderStats } from '~/domain/entities/ReminderStats';
import type { NewReminder, ReminderRepository } from '~/domain/repositories/ReminderRepository';
import { sets } from './acts';
import { addedTo } from './addedTo';
import { readList } from './readList';
import { readRecords } from './readRecords';
import { ops } from './requests';
import { makes, takes } from './takes';

/** Those of the next 30 days. */
const DUE = ['/reminders/due', { days: 30 }] as const;

export class ApiReminderRepository implements ReminderRepository {
  async getVehicleReminders(vehicleId: string) {
    return readList(await ops.get(path`/vehicles/${vehicleId}/reminders`), MaintenanceReminder.fromJson);
  }

  getDueReminders() {
    return readRecords(ops.getList(...DUE), MaintenanceReminder.fromJson);
  }

  async getStats() {
    return ReminderStats.fromJson(one(await ops.get('/reminders/stats')));
  }

  async createReminder(
    vehicleId: string,
    { type, dueDate, dueKm, note }: NewReminder,
    known?: readonly MaintenanceReminder[],
  ) {
    // The date goes out as a calendar day in Istanbul, not as a moment: 2025-03-05T20:30Z becomes
    // 2025-03-05. A missing date or distance stays undefined, and refusing a reminder that has
    // neither is left to the server.
    const reminder = {
      type,
      due_date: dueDate && IstanbulTime.ymd(dueDate),
      due_km: dueKm,
      note: note || undefined,
    };
    const reminders = path`/vehicles/${vehicleId}/reminders`;
    // Type is the one trait compared, so the reminders the caller already knows go along too: an
    // older one could have the same type.
    const find = addedTo(reminders, known, (stored) => stored.type === type);
    return MaintenanceReminder.fromJson(one(await ops.post(reminders, reminder, makes(find))));
  }

  async updateReminder(reminderId: string, isActive: boolean) {
    return MaintenanceReminder.fromJson(
      one(await ops.put(path`/reminders/${reminderId}`, { is_active: isActive }, sets)),
    );
  }

  async markNotified({ id, notifiedCount }: Pick<MaintenanceReminder, 'id' | 'notifiedCount'>) {
    // The counter tells this marking from earlier ones: if the caller saw 2, it takes 3 or more. A
    // missing count reads as 0.
    const isMarked = (now: JsonObject) => text(now.id) === id && (integer(now.notified_count) ?? 0) > notifiedCount;
    const find = async () => list(await ops.get(...DUE)).find(isMarked);
    const marked = await ops.post(path`/reminders/${id}/mark-notified`, undefined, takes(find));
    return MaintenanceReminder.fromJson(one(marked));
  }
}
