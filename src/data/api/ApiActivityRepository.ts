/*
 * Carries a customer's appointments, favourites and reviews between the app and the server. The
 * caller passes the token to each method that needs one, and no state is kept between calls.
 * Replies are unwrapped and read by the entities, while changes mostly return a message to show,
 * with a Turkish sentence as the fallback. Requests that change something also carry a description
 * of their effect; for appointments this is a check that reads the list again.
 */
import { isTrue, listOf, onlyObject } from '~/core/utils/json';
import { parseMoment } from '~/core/utils/parseMoment';
import { path } from '~/core/utils/path';
import { Appointment, BookingCalendarData, BusinessContact } from '~/domain/entities/Appointment';
import { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { MyReview } from '~/domain/entities/MyReview';
import type { ActivityRepository, BookingWish } from '~/domain/repositories/ActivityRepository';
import { readLocalFile } from '~/platform/localFile';
import { removes, sets } from './acts';
import {
  bearer,
  customerApi,
  expected,
  messageIn,
  publicApi,
  replyAmong,
  replyData,
  takesBy,
} from './customerRequests';
import { noneOn } from './requests';

/**
 * How many days one calendar request asks for.
 */
const DAYS = 14;

const appointmentOf = (reply: unknown, fallback: string) => ({
  value: expected(Appointment.fromJson(replyData(reply))),
  message: messageIn(reply, fallback),
});

/**
 * What is undefined must be left out, not passed on: `formOf` turns each value into text and would
 * send the word 'undefined'. Spreading `false` adds no field. `save_phone_to_account` is there
 * only when true, so a form never has to write a false.
 */
const wishToJson = ({ slug, slotAt, vehicleId, plate, note, phone, savePhone }: BookingWish, clientToken: string) => ({
  business_slug: slug,
  slot_at: slotAt,
  client_token: clientToken,
  ...(vehicleId !== undefined && { customer_account_vehicle_id: vehicleId }),
  ...(plate !== undefined && { plate }),
  ...(note !== undefined && { note }),
  phone,
  ...(savePhone && { save_phone_to_account: true }),
});

/** A form holds texts only. */
async function formOf({ photos: addresses }: BookingWish, fields: object): Promise<FormData> {
  // The photos keep the order of their addresses. If one can't be read, this rejects before
  // anything has been sent.
  const photos = await Promise.all(addresses.map(readLocalFile));
  const form = new FormData();
  // `true` goes as '1'; a vehicle id such as 7 becomes '7'.
  for (const [name, value] of Object.entries(fields)) form.append(name, value === true ? '1' : String(value));
  // `append` gathers the photos under one name, where `set` would keep only the last.
  for (const photo of photos) form.append('photos[]', photo);
  return form;
}

/**
 * Withdrawing a request and cancelling a booking have different addresses but leave the same
 * trace, so both are checked by this.
 */
const isOff = ({ cancelledAt }: Appointment) => cancelledAt !== undefined;

/** One time may be written in many ways. */
const sameTime = (a: string, b: string) => String(parseMoment(a) ?? a) === String(parseMoment(b) ?? b);

/** Changes an appointment in a way that makes it `isDone`. */
const step = (token: string, id: number, isDone: (appointment: Appointment) => boolean) =>
  takesBy(token, async (asking) =>
    replyAmong(replyData(await customerApi.get('/appointments', undefined, bearer(asking))), (record) => {
      // The id alone would also match an appointment that has not been changed yet; only together
      // with `isDone` does the record show that the step took effect.
      const appointment = Appointment.fromJson(record);
      return appointment?.id === id && isDone(appointment);
    }),
  );

export class ApiActivityRepository implements ActivityRepository {
  async appointments(token: string) {
    return listOf(replyData(await customerApi.get('/appointments', undefined, bearer(token))), Appointment.fromJson);
  }

  async withdraw(token: string, id: number) {
    const reply = await customerApi.post(path`/appointments/${id}/withdraw`, undefined, step(token, id, isOff));
    return appointmentOf(reply, 'Talep geri çekildi.');
  }

  async cancelBooking(token: string, id: number) {
    const reply = await customerApi.post(path`/bookings/${id}/cancel`, undefined, step(token, id, isOff));
    return appointmentOf(reply, 'Randevun iptal edildi.');
  }

  async reschedule(token: string, id: number, slotAt: string) {
    // The times are compared as moments, since the server may write 12:00+03:00 as 09:00Z, and
    // comparing the texts would miss that the move is done.
    const act = step(token, id, (now) => sameTime(now.slotAt ?? '', slotAt));
    const reply = await customerApi.post(path`/bookings/${id}/reschedule`, { slot_at: slotAt }, act);
    return appointmentOf(reply, 'Randevu saatin değişti.');
  }

  async book(token: string, wish: BookingWish, clientToken: string) {
    // `clientToken` goes into the fields before the format is chosen, so it is in the plain body
    // and in the form alike. A caller who tries again must pass the same one; a new one asks for
    // another booking.
    const fields = wishToJson(wish, clientToken);
    const booking = wish.photos.length > 0 ? await formOf(wish, fields) : fields;
    // The server knows a repetition by the token in it.
    return appointmentOf(
      await customerApi.post('/bookings', booking, bearer(token, sets)),
      'Randevu talebin iletildi.',
    );
  }

  async slots(slug: string, from?: string) {
    const calendar = publicApi.get(path`/public/businesses/${slug}/slots`, { days: DAYS, from });
    // Only 404 and 422 mean that there is no calendar to show; any other failure goes on to the
    // caller.
    const open = await noneOn([404, 422], calendar);
    return open === undefined ? BookingCalendarData.none : BookingCalendarData.fromJson(open);
  }

  async contact(token: string, slug: string) {
    return BusinessContact.fromJson(
      replyData(await customerApi.get(path`/businesses/${slug}/contact`, undefined, bearer(token))),
    );
  }

  async favorites(token: string) {
    return listOf(replyData(await customerApi.get('/favorites', undefined, bearer(token))), DirectoryBusiness.fromJson);
  }

  async isFavorite(token: string, slug: string) {
    const reply = await customerApi.get(path`/favorites/${slug}`, undefined, bearer(token));
    // A reply without a readable record counts as no favourite.
    return isTrue(onlyObject(replyData(reply))?.favorite);
  }

  async setFavorite(token: string, slug: string, favorite: boolean) {
    const address = path`/favorites/${slug}`;
    const reply = await (favorite
      ? customerApi.put(address, undefined, bearer(token, sets))
      : customerApi.delete(address, undefined, bearer(token, removes)));
    const data = onlyObject(replyData(reply));
    // The server's word wins, even against the wish: asked for false and answered with `favorite:
    // true`, this gives true. Only a reply without a record falls back to what was asked for.
    return data ? isTrue(data.favorite) : favorite;
  }

  async reviews(token: string) {
    return listOf(replyData(await customerApi.get('/reviews', undefined, bearer(token))), MyReview.fromJson);
  }

  async updateReview(token: string, review: MyReview, rating: number, comment?: string) {
    // Built from the whole earlier review, so that its criteria, pros, cons and tags go along with
    // the new rating and are not lost. Only a message comes back, not the edited review.
    const edited = MyReview.toJson(review, rating, comment);
    return messageIn(
      await customerApi.put(path`/reviews/${review.id}`, edited, bearer(token, sets)),
      'Yorumun güncellendi.',
    );
  }

  async deleteReview(token: string, id: number) {
    return messageIn(
      await customerApi.delete(path`/reviews/${id}`, undefined, bearer(token, removes)),
      'Yorumun kaldırıldı.',
    );
  }
}
