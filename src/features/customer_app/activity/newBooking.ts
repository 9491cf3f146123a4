import type { Container } from '~/core/container';
import { isSettled } from '~/core/data/CreateOnce';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import type { Appointment } from '~/domain/entities/Appointment';
import type { ActivityRepository, BookingWish } from '~/domain/repositories/ActivityRepository';
import type { Told } from '~/domain/repositories/GarageRepository';
import { withCustomerToken } from '../session/withCustomerToken';
import { newClientToken } from './newClientToken';

interface Attempt {
  readonly wish: BookingWish;
  readonly clientToken: string;
}

const NOT_ADDED = 'Bu randevu daha önce alınmış; bu denemedeki değişiklikler eklenmedi.';

/**
 * Books a time once, whatever becomes of the replies: until one comes, the same time is asked for with the same token.
 * Another time takes its place, but only once the first is called off.
 */
export function newBooking(container: Container): (wish: BookingWish) => Promise<Told<Appointment>> {
  let unanswered: Attempt | undefined;
  const ask = <T>(request: (activity: ActivityRepository, token: string) => Promise<T>) =>
    withCustomerToken(container, (token) => request(container.read(activityRepositoryProvider), token));

  const send = async (attempt: Attempt) => {
    const isRepeated = unanswered !== undefined;
    unanswered = attempt;
    try {
      return await ask((activity, token) => activity.book(token, attempt.wish, attempt.clientToken));
    } catch (error) {
      if (isSettled(error, isRepeated)) unanswered = undefined;
      throw error;
    }
  };

  const callOff = async (attempt: Attempt) => {
    const booked = await send(attempt).catch((error) => (unanswered ? Promise.reject(error) : undefined));
    if (booked && !booked.value.cancelledAt) {
      await ask((activity, token) => activity.cancelBooking(token, booked.value.id));
    }
    unanswered = undefined;
  };

  return async function book(wish) {
    if (unanswered && unanswered.wish.slotAt !== wish.slotAt) await callOff(unanswered);
    const earlier = unanswered;
    const booked = await send({ wish, clientToken: earlier?.clientToken ?? newClientToken() });
    unanswered = undefined;
    // It was called off for another time, and that reply was lost as well.
    if (booked.value.cancelledAt) return book(wish);
    return earlier && booked.value.note !== wish.note ? { ...booked, message: NOT_ADDED } : booked;
  };
}
