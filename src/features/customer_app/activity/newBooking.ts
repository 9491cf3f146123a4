import { type Container, family } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import type { Appointment } from '~/domain/entities/Appointment';
import type { ActivityRepository, BookingWish } from '~/domain/repositories/ActivityRepository';
import type { Told } from '~/domain/repositories/GarageRepository';
import { withCustomerToken } from '../session/withCustomerToken';
import { newClientToken } from './newClientToken';

/** Books a time once, whatever becomes of the replies: what was changed after a lost one takes the place of the first. */
export function newBooking(container: Container): (wish: BookingWish) => Promise<Told<Appointment>> {
  const ask = (request: (activity: ActivityRepository, token: string) => Promise<Told<Appointment>>) =>
    withCustomerToken(container, (token) => request(container.read(activityRepositoryProvider), token));
  const tokenFor = family((_attempt: string) => newClientToken());
  return createOrReplace({
    create: (wish: BookingWish, attempt) => ask((activity, token) => activity.book(token, wish, tokenFor(attempt))),
    takeBack: ({ value }: Told<Appointment>) => ask((activity, token) => activity.cancelBooking(token, value.id)),
  });
}
