import type { Container, StateController } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { MessageError } from '~/core/utils/errors';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';

const standing = ({ slotAt, serviceOrderId }: AppointmentRequestItem) => keyOf([slotAt, serviceOrderId]);

/**
 * The server knows a booking by its id only, while its customer may have moved it to another hour, and a colleague
 * taken the car in. The other hour is shown to the member, who may then go on; the car can't be turned away any more.
 * Gives the booking as it is now.
 */
export async function checkSeenBooking(
  container: Container,
  seen: StateController<AppointmentRequestItem>,
): Promise<AppointmentRequestItem | undefined> {
  const requests = await container.read(marketplaceRepositoryProvider).getAppointmentRequests();
  const now = requests.find(({ id }) => id === seen.state.id);
  if (!now || standing(now) === standing(seen.state)) return now;
  seen.state = { ...seen.state, slotAt: now.slotAt };
  throw new MessageError('Bu randevu az önce değişti. Yeni hâline bakıp tekrar deneyin.');
}
