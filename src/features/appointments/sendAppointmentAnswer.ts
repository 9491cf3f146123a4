import type { Container } from '~/core/container';
import { checkStep } from '~/core/data/checkStep';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { writeInto } from '~/core/data/writeOnTop';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { AppointmentAnswer } from './AppointmentAnswer';
import { appointmentStatusLabel } from './appointmentStatus';

/** Sends what was changed in the answer, unless a colleague has moved the request on. */
export function sendAppointmentAnswer(
  container: Container,
  item: AppointmentRequestItem,
  known: KnownVersions<AppointmentAnswer>,
  answer: AppointmentAnswer,
): Promise<unknown> {
  const { id, status } = item;
  const marketplace = container.read(marketplaceRepositoryProvider);
  return writeInto(
    [AppointmentAnswer, id],
    () => marketplace.getAppointmentRequests(),
    (requests) => {
      const now = requests.find((request) => request.id === id) ?? item;
      // Who is answered counts as spoken to.
      checkStep(now.status, { from: status, to: 'contacted' }, appointmentStatusLabel);
      const changes = AppointmentAnswer.changesTo(now, known, answer);
      if (Object.keys(changes).length === 0) return undefined;
      return () => marketplace.answerAppointmentRequest(id, changes);
    },
  );
}
