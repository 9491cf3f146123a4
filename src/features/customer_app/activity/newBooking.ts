import type { Container } from '~/core/container';
import { isSettled } from '~/core/data/outcome';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { PlateSimilarity } from '~/core/plate/PlateSimilarity';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import type { Appointment } from '~/domain/entities/Appointment';
import type { BookingWish } from '~/domain/repositories/ActivityRepository';
import type { Told } from '~/domain/repositories/Told';
import { asCustomerOf } from '../session/asCustomerOf';
import { newClientToken } from './newClientToken';

/** It was sent, and nobody knows what came of it. */
export interface BookingAttempt {
  readonly slotAt: string;
  readonly clientToken: string;
}

const NOT_ADDED = 'Bu randevu daha önce alınmış; bu denemedeki değişiklikler eklenmedi.';

const ask = asCustomerOf(activityRepositoryProvider);

/** Whether the workshop has read what was typed last. A form writes line breaks in its own way. */
const says = ({ note, plateDisplay = '' }: Appointment, wish: BookingWish) =>
  note?.replaceAll('\r\n', '\n') === wish.note &&
  PlateFormatter.normalize(plateDisplay) === PlateFormatter.normalize(wish.plate ?? '');

/** Whether it is for another vehicle. Without a plate, it may be the same one. */
const isAnothers = ({ plateDisplay = '' }: Appointment, { plate = '' }: BookingWish) =>
  PlateSimilarity.areApart(plateDisplay, plate);

/**
 * Books a time once, whatever becomes of the replies: until one comes, the same time is asked for with the same token.
 * Another time for the vehicle takes its place, but only once the first is called off, where that can still be done.
 * `form` may outlive the app.
 */
export function newBooking(
  container: Container,
  form: { unanswered?: BookingAttempt | undefined } = {},
): (wish: BookingWish) => Promise<Told<Appointment>> {
  const send = async (wish: BookingWish, clientToken: string) => {
    const isRepeated = form.unanswered !== undefined;
    form.unanswered = { slotAt: wish.slotAt, clientToken };
    try {
      return await ask(container, (activity, token) => activity.book(token, wish, clientToken));
    } catch (error) {
      if (isSettled(error, isRepeated)) form.unanswered = undefined;
      throw error;
    }
  };

  const callOff = async (wish: BookingWish, { slotAt, clientToken }: BookingAttempt) => {
    const found = send({ ...wish, slotAt }, clientToken);
    const booked = await found.catch((error) => (form.unanswered ? Promise.reject(error) : undefined));
    if (booked?.value.canCancel && !isAnothers(booked.value, wish)) {
      await ask(container, (activity, token) => activity.cancelBooking(token, booked.value.id));
    }
    form.unanswered = undefined;
  };

  return async function book(wish) {
    if (form.unanswered && form.unanswered.slotAt !== wish.slotAt) await callOff(wish, form.unanswered);
    const earlier = form.unanswered;
    const booked = await send(wish, earlier?.clientToken ?? newClientToken());
    form.unanswered = undefined;
    if (!earlier) return booked;
    // Another vehicle's, or called off for another time, and that reply was lost as well.
    if (booked.value.cancelledAt || isAnothers(booked.value, wish)) return book(wish);
    return says(booked.value, wish) ? booked : { ...booked, message: NOT_ADDED };
  };
}
