import { CustomerApiException } from '~/core/network/CustomerApiException';
import { writeOnTop } from '~/core/network/repeatLost';
import { listOf, onlyInteger, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ReminderInput, ReminderList, type ServiceRule } from '~/domain/entities/GarageReminder';
import { type GarageDateKind, GarageVehicle, GarageVehicleInput } from '~/domain/entities/GarageVehicle';
import { ServiceBook } from '~/domain/entities/ServiceBook';
import { ShareLink, ShareList } from '~/domain/entities/ShareLink';
import type { GarageRepository, ShareWish } from '~/domain/repositories/GarageRepository';
import { creates, removes, sets, unlooked } from './acts';
import { bearer, customerApi, customerMessage, expected, replyData } from './customerRequests';

const vehicleOf = (reply: unknown) => expected(GarageVehicle.fromJson(replyData(reply)));

const remindersOf = (reply: unknown, fallback: string) => ({
  value: ReminderList.fromJson(replyData(reply)),
  message: customerMessage(reply, fallback),
});

export class ApiGarageRepository implements GarageRepository {
  async list(token: string) {
    return listOf(replyData(await customerApi.get('/garage', undefined, bearer(token))), GarageVehicle.fromJson);
  }

  async add(token: string, input: GarageVehicleInput, idempotencyKey?: string) {
    const vehicle = GarageVehicleInput.toJson(input);
    const reply = await customerApi.post('/garage', vehicle, bearer(token, creates(idempotencyKey)));
    if (onlyObject(reply)?.already === true) {
      const message = customerMessage(reply, 'Bu plaka zaten araçlarında var.');
      throw new CustomerApiException(message, {
        code: 'plate_taken',
        statusCode: 200,
        fieldErrors: { plate: message },
      });
    }
    return { value: vehicleOf(reply), message: customerMessage(reply, 'Araç eklendi.') };
  }

  async update(token: string, id: number, input: GarageVehicleInput) {
    return vehicleOf(
      await customerApi.patch(path`/garage/${id}`, GarageVehicleInput.toJson(input), bearer(token, sets)),
    );
  }

  async remove(token: string, id: number) {
    return customerMessage(
      await customerApi.delete(path`/garage/${id}`, undefined, bearer(token, removes)),
      'Araç silindi.',
    );
  }

  async setDate(token: string, id: number, kind: GarageDateKind, day: string) {
    return vehicleOf(await customerApi.put(path`/garage/${id}/dates/${kind}`, { due_on: day }, bearer(token, sets)));
  }

  async clearDate(token: string, id: number, kind: GarageDateKind) {
    return vehicleOf(await customerApi.delete(path`/garage/${id}/dates/${kind}`, undefined, bearer(token, removes)));
  }

  async reminders(token: string, vehicleId: number) {
    const reply = await customerApi.get(path`/garage/${vehicleId}/reminders`, undefined, bearer(token));
    return ReminderList.fromJson(replyData(reply));
  }

  async addReminder(token: string, vehicleId: number, input: ReminderInput, idempotencyKey?: string) {
    const reminder = ReminderInput.toJson(input);
    return remindersOf(
      await customerApi.post(path`/garage/${vehicleId}/reminders`, reminder, bearer(token, creates(idempotencyKey))),
      'Hatırlatma kaydedildi.',
    );
  }

  addReminderFromRule(token: string, vehicleId: number, { linkId, ruleType }: ServiceRule) {
    const rule = { link_id: linkId, rule_type: ruleType };
    const message = 'Hatırlatmalarına eklendi.';
    return writeOnTop(
      () => this.reminders(token, vehicleId),
      async (value) => {
        const isThere = value.serviceRules.some(
          (now) => now.linkId === linkId && now.ruleType === ruleType && now.alreadyAdded,
        );
        if (isThere) return { value, message };
        const reply = await customerApi.post(
          path`/garage/${vehicleId}/reminders/from-rule`,
          rule,
          bearer(token, unlooked),
        );
        return remindersOf(reply, message);
      },
    );
  }

  async reminderDone(token: string, reminderId: number, km?: number) {
    return remindersOf(
      await customerApi.post(path`/reminders/${reminderId}/done`, { km }, bearer(token, unlooked)),
      'Yapıldı olarak işaretlendi.',
    );
  }

  async deleteReminder(token: string, reminderId: number) {
    return remindersOf(
      await customerApi.delete(path`/reminders/${reminderId}`, undefined, bearer(token, removes)),
      'Hatırlatma silindi.',
    );
  }

  async shares(token: string, vehicleId: number) {
    return ShareList.fromJson(await customerApi.get(path`/garage/${vehicleId}/shares`, undefined, bearer(token)));
  }

  async createShare(token: string, vehicleId: number, { days, includePhotos }: ShareWish, idempotencyKey?: string) {
    const wish = { days, include_photos: includePhotos };
    const reply = await customerApi.post(
      path`/garage/${vehicleId}/shares`,
      wish,
      bearer(token, creates(idempotencyKey)),
    );
    return expected(ShareLink.fromJson(replyData(reply)));
  }

  async revokeShare(token: string, shareId: number) {
    const reply = await customerApi.delete(path`/shares/${shareId}`, undefined, bearer(token, removes));
    return { value: ShareList.fromJson(reply), message: customerMessage(reply, 'Bağlantı kapatıldı.') };
  }

  async book(token: string, vehicleId: number) {
    const reply = await customerApi.get(path`/garage/${vehicleId}/book`, undefined, bearer(token));
    return ServiceBook.fromJson(replyData(reply));
  }

  async odometer(token: string, vehicleId: number, km: number, correct: boolean) {
    const reading = { km, ...(correct && { correct }) };
    return customerMessage(
      await customerApi.post(path`/garage/${vehicleId}/odometer`, reading, bearer(token, sets)),
      'Km kaydedildi.',
    );
  }

  async addTrackingLink(token: string, vehicleId: number, trackingToken: string) {
    const reply = await customerApi.post('/links', { type: 'tracking', token: trackingToken }, bearer(token, sets));
    const linkId = expected(onlyInteger(onlyObject(replyData(reply))?.link_id));
    await customerApi.put(path`/links/${linkId}/vehicle`, { vehicle_id: vehicleId }, bearer(token, sets));
    return 'Servis kaydı bu araca eklendi.';
  }
}
