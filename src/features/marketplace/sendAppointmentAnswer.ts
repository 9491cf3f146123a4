import { type Container, provider } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { checkStep } from '~/core/data/checkStep';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { AppointmentAnswer } from './AppointmentAnswer';
import { appointmentStatusLabel } from './appointmentStatus';

interface Unsent {
  readonly answer: AppointmentAnswer;
  /** The answer that the customer had then. */
  readonly inPlaceOf: string;
}

/** By request, what was written and has not reached the customer. */
const unsentAnswersProvider = provider(
  (ref) => {
    ref.watch(memberProvider);
    return new Map<string, Unsent>();
  },
  { name: 'unsentAppointmentAnswers' },
);

/** Sends the answer. Until it is certain that it has arrived, `answerToGoOnWith` has it. */
export async function sendAppointmentAnswer(
  container: Container,
  item: AppointmentRequestItem,
  answer: AppointmentAnswer,
): Promise<void> {
  const { id, status } = item;
  const unsent = container.read(unsentAnswersProvider);
  unsent.set(id, { answer, inPlaceOf: keyOf(AppointmentAnswer.of(item)) });
  const marketplace = container.read(marketplaceRepositoryProvider);
  const now = (await marketplace.getAppointmentRequests()).find((other) => other.id === id) ?? item;
  // Who is answered counts as spoken to.
  checkStep(now.status, { from: status, to: 'contacted' }, appointmentStatusLabel);
  const changes = AppointmentAnswer.changesTo(now, item, answer);
  if (Object.keys(changes).length > 0) await marketplace.answerAppointmentRequest(id, changes);
  unsent.delete(id);
}

/** What was written last, unless the customer has another answer since: that one counts then. */
export function answerToGoOnWith(container: Container, item: AppointmentRequestItem): AppointmentAnswer {
  const standing = AppointmentAnswer.of(item);
  const unsent = container.read(unsentAnswersProvider).get(item.id);
  return unsent?.inPlaceOf === keyOf(standing) ? unsent.answer : standing;
}
