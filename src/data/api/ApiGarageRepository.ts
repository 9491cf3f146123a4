/*
 * Manages a customer's garage through the customer API: vehicles with their dates, reminders,
 * share links, service book and odometer. Small functions at the top do the reading and unwrapping
 * that several methods share. Methods that create something, or mark a reminder as done, pass
 * takesBy a callback that reads the current state and looks for the wanted result there. Callers
 * supply the ids or versions they already know, so that a new record can be told from an older
 * one.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { type JsonObject, listOf, onlyInteger, onlyObject, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { GarageReminder, ReminderInput, ReminderList, type ServiceRule } from '~/domain/entities/GarageReminder';
import { type GarageDateKind, GarageVehicle, GarageVehicleInput } from '~/domain/entities/GarageVehicle';
import { ServiceBook } from '~/domain/entities/ServiceBook';
import { ShareLink, ShareList } from '~/domain/entities/ShareLink';
import type { GarageRepository, ShareWish } from '~/domain/repositories/GarageRepository';
import { edits, removes, sets } from './acts';
import {
  bearer,
  customerApi,
  expected,
  isNewTo,
  messageIn,
  replyAmong,
  replyData,
  takesBy,
  throwCustomerError,
} from './customerRequests';
import { editRecord } from './editRecord';
import { lasting } from './lasting';

/**
 * Used wherever one vehicle must come back: a reply without a readable one goes to expected
 * instead of passing as a vehicle.
 */
const vehicleOf = (reply: unknown) => expected(GarageVehicle.fromJson(replyData(reply)));

/**
 * Steps on reminders answer with the whole list, so the caller can replace its own instead of
 * patching it.
 */
const remindersOf = (reply: unknown, fallback: string) => ({
  value: ReminderList.fromJson(replyData(reply)),
  message: messageIn(reply, fallback),
});

const vehicles = (token: string) => customerApi.get('/garage', undefined, bearer(token));

const shares = (token: string, vehicleId: number) =>
  customerApi.get(path`/garage/${vehicleId}/shares`, undefined, bearer(token));

/**
 * Shares its name with a method of the class. Inside the class the bare name means this function,
 * so the method does not call itself.
 */
const reminders = (token: string, vehicleId: number) =>
  customerApi.get(path`/garage/${vehicleId}/reminders`, undefined, bearer(token));

/** Changes a vehicle's reminders, in a way that can be seen. */
const reminderStep = (token: string, vehicleId: number, isDone: (list: unknown) => boolean) =>
  takesBy(token, async (asking) => {
    const now = await reminders(asking, vehicleId);
    // Gives the reply that was read, not true, because it has the same form as the reply to the
    // step and remindersOf can parse it.
    return isDone(replyData(now)) && now;
  });

export class ApiGarageRepository implements GarageRepository {
  async list(token: string) {
    return listOf(replyData(await vehicles(token)), GarageVehicle.fromJson);
  }

  /**
   * The known ids are those of the vehicles the caller has already seen. They keep an older
   * vehicle with the same plate from being taken for the one just added.
   */
  async add(token: string, input: GarageVehicleInput, known: readonly number[] = []) {
    const isNew = isNewTo(known);
    const plate = PlateFormatter.normalize(input.plate);
    // Finds the vehicle by its plate, normalised on both sides, since the typed and the displayed
    // form may differ in spacing or case.
    const act = takesBy(token, async (asking) =>
      replyAmong(
        replyData(await vehicles(asking)),
        (vehicle) => isNew(vehicle) && PlateFormatter.normalize(text(vehicle.plate_display)) === plate,
      ),
    );
    const reply = await customerApi.post('/garage', GarageVehicleInput.toJson(input), lasting(act));
    // A plate that is already in the garage comes back as a success with a flag. It is turned into
    // an error here, or the caller would take the old vehicle for a new one.
    if (onlyObject(reply)?.already === true) {
      const message = messageIn(reply, 'Bu plaka zaten araçlarında var.');
      throw new CustomerApiException(message, {
        code: 'plate_taken',
        statusCode: 200,
        fieldErrors: { plate: message },
      });
    }
    return { value: vehicleOf(reply), message: messageIn(reply, 'Araç eklendi.') };
  }

  async update(token: string, vehicle: GarageVehicle, known: KnownVersions<GarageVehicle>) {
    const { id } = vehicle;
    // The entity's own fromJson may give nothing for a bad record. Here it is wrapped, so that an
    // edit is not worked out against a missing vehicle.
    const reply = await editRecord({
      of: { ...GarageVehicle, fromJson: (told) => expected(GarageVehicle.fromJson(told)) },
      known,
      edited: vehicle,
      // The current state is taken from the whole list, where the vehicle is looked up by its id.
      // If it is gone, the edit ends with a 404 error.
      read: async () => {
        const told = replyAmong(replyData(await vehicles(token)), (now) => onlyInteger(now.id) === id);
        if (!told) throw new CustomerApiException('Bu araç garajında yok.', { statusCode: 404 });
        // The server's record calls the plate plate_display, while the edit works with plate, so
        // the value is offered under both names.
        return { ...told.data, plate: told.data.plate_display };
      },
      write: (body) => customerApi.patch(path`/garage/${id}`, body, bearer(token, edits)),
    }).catch(throwCustomerError);
    return vehicleOf(reply);
  }

  async remove(token: string, id: number) {
    return messageIn(await customerApi.delete(path`/garage/${id}`, undefined, bearer(token, removes)), 'Araç silindi.');
  }

  async setDate(token: string, id: number, kind: GarageDateKind, day: string) {
    return vehicleOf(await customerApi.put(path`/garage/${id}/dates/${kind}`, { due_on: day }, bearer(token, sets)));
  }

  async clearDate(token: string, id: number, kind: GarageDateKind) {
    const reply = await customerApi.delete(path`/garage/${id}/dates/${kind}`, undefined, bearer(token, removes));
    // When the delete comes back without a reply, the vehicle is read from the list, so the caller
    // still gets it without the cleared date.
    return vehicleOf(
      reply ?? replyAmong(replyData(await vehicles(token)), (vehicle) => onlyInteger(vehicle.id) === id),
    );
  }

  async reminders(token: string, vehicleId: number) {
    return ReminderList.fromJson(replyData(await reminders(token, vehicleId)));
  }

  async addReminder(token: string, vehicleId: number, input: ReminderInput, known: readonly number[] = []) {
    const isNew = isNewTo(known);
    // The text may stand in label or in custom_label. An input without a label matches on type
    // alone, because undefined is among the accepted values.
    const saysSame = ({ type, label, custom_label }: JsonObject) =>
      type === input.type && [undefined, label, custom_label].includes(input.label);
    // Looks at the raw records, since both label fields are needed for the comparison. A match
    // must also be new to the caller.
    const act = reminderStep(token, vehicleId, (list) =>
      listOf(onlyObject(list)?.reminders, onlyObject).some((made) => isNew(made) && saysSame(made)),
    );
    const reply = await customerApi.post(path`/garage/${vehicleId}/reminders`, ReminderInput.toJson(input), act);
    return remindersOf(reply, 'Hatırlatma kaydedildi.');
  }

  async addReminderFromRule(token: string, vehicleId: number, { linkId, ruleType }: ServiceRule) {
    const rule = { link_id: linkId, rule_type: ruleType };
    // The rule is named by its link and type together, and the server marks it as added. No list
    // of known ids is needed here.
    const act = reminderStep(token, vehicleId, (list) =>
      ReminderList.fromJson(list).serviceRules.some(
        (now) => now.linkId === linkId && now.ruleType === ruleType && now.alreadyAdded,
      ),
    );
    const reply = await customerApi.post(path`/garage/${vehicleId}/reminders/from-rule`, rule, act);
    return remindersOf(reply, 'Hatırlatmalarına eklendi.');
  }

  async reminderDone(token: string, vehicleId: number, { id, lastDoneAt }: GarageReminder, km?: number) {
    // A reminder may stay open after being marked, so a last-done date that differs from the
    // caller's also counts. The caller must therefore pass the reminder as it was before the step.
    const act = reminderStep(token, vehicleId, (list) =>
      ReminderList.fromJson(list).reminders.some(
        (now) => now.id === id && (GarageReminder.isDone(now) || now.lastDoneAt !== lastDoneAt),
      ),
    );
    // Without a reading km is undefined and drops out of the JSON.
    const reply = await customerApi.post(path`/reminders/${id}/done`, { km }, act);
    return remindersOf(reply, 'Yapıldı olarak işaretlendi.');
  }

  async deleteReminder(token: string, reminderId: number) {
    return remindersOf(
      await customerApi.delete(path`/reminders/${reminderId}`, undefined, bearer(token, removes)),
      'Hatırlatma silindi.',
    );
  }

  async shares(token: string, vehicleId: number) {
    // The list is parsed from the whole reply, not from its data, because ShareList.fromJson
    // unwraps it itself.
    return ShareList.fromJson(await shares(token, vehicleId));
  }

  async createShare(
    token: string,
    vehicleId: number,
    { days, includePhotos }: ShareWish,
    known: readonly number[] = [],
  ) {
    const isNew = isNewTo(known);
    // A share made by this call is recognised as one the caller did not know that treats photos in
    // the same way. The number of days is not compared.
    const act = takesBy(token, async (asking) =>
      replyAmong(
        replyData(await shares(asking, vehicleId)),
        (share) => isNew(share) && share.include_photos === includePhotos,
      ),
    );
    const wish = { days, include_photos: includePhotos };
    const reply = await customerApi.post(path`/garage/${vehicleId}/shares`, wish, act);
    // The new link is the point of the call, so a reply without a readable one must not pass as
    // success.
    return expected(ShareLink.fromJson(replyData(reply)));
  }

  async revokeShare(token: string, shareId: number) {
    const reply = await customerApi.delete(path`/shares/${shareId}`, undefined, bearer(token, removes));
    // Here too the list takes the whole reply, as in shares.
    return { value: ShareList.fromJson(reply), message: messageIn(reply, 'Bağlantı kapatıldı.') };
  }

  async book(token: string, vehicleId: number) {
    const reply = await customerApi.get(path`/garage/${vehicleId}/book`, undefined, bearer(token));
    return ServiceBook.fromJson(replyData(reply));
  }

  async odometer(token: string, vehicleId: number, km: number, correct: boolean) {
    // The flag is sent just when it is true; an ordinary reading goes without it, and the server
    // may then refuse one that is too low.
    const reading = { km, ...(correct && { correct }) };
    return messageIn(
      await customerApi.post(path`/garage/${vehicleId}/odometer`, reading, bearer(token, sets)),
      'Km kaydedildi.',
    );
  }

  async addTrackingLink(token: string, vehicleId: number, trackingToken: string) {
    // Two steps in a fixed order: the link is made from the workshop's token first, and its id is
    // needed to tie it to the vehicle.
    const reply = await customerApi.post('/links', { type: 'tracking', token: trackingToken }, bearer(token, sets));
    // An absent id has to stop the work here, or the next request would go to a path without a
    // real link.
    const linkId = expected(onlyInteger(onlyObject(replyData(reply))?.link_id));
    await customerApi.put(path`/links/${linkId}/vehicle`, { vehicle_id: vehicleId }, bearer(token, sets));
    return 'Servis kaydı bu araca eklendi.';
  }
}
