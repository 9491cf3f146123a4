import { checkStep } from '~/core/data/checkStep';
import { writeOnTop } from '~/core/data/writeOnTop';
import { useAppContext } from '~/core/router';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { useChange } from '~/ui/saving/useChange';
import type { AppointmentOffers } from '../appointmentOffers';
import { APPOINTMENT_STATUSES, appointmentStatusLabel } from '../appointmentStatus';

interface Choice {
  readonly label: string;
  readonly status: string;
  /** The customer has been spoken to, which counts as an answer. */
  readonly contacted?: boolean;
  readonly dataKey: string;
}

function choicesFor({ id, status }: AppointmentRequestItem, { canMove, canWinBooking }: AppointmentOffers): Choice[] {
  const choice = (to: string, dataKey = to) => ({
    label: appointmentStatusLabel(to),
    status: to,
    dataKey: `appointment-${id}-${dataKey}`,
  });
  if (canWinBooking) return [choice('won')];
  if (!canMove) return [];
  return APPOINTMENT_STATUSES.filter((to) => to !== status).flatMap((to) =>
    to === 'closed' && status === 'new'
      ? [
          { label: 'Görüştüm, kapat', status: to, contacted: true, dataKey: 'appt-close-contacted' },
          { label: 'Görüşmeden kapat', status: to, dataKey: 'appt-close-silent' },
        ]
      : choice(to),
  );
}

/** Moves a request on, and back where somebody has tapped too fast. */
export function StatusButtons({ item, offers }: { item: AppointmentRequestItem; offers: AppointmentOffers }) {
  const { container } = useAppContext();
  const { saving, change } = useChange();
  const choices = choicesFor(item, offers);
  if (choices.length === 0) return null;

  const move = ({ status, contacted = false }: Choice) => {
    const marketplace = container.read(marketplaceRepositoryProvider);
    const look = async () => (await marketplace.getAppointmentRequests()).find(({ id }) => id === item.id)?.status;
    const write = (now: string | undefined, wasSent: boolean) => {
      const isThere = checkStep(now, { from: item.status, to: status }, appointmentStatusLabel);
      if (isThere && (wasSent || !contacted)) return undefined;
      return () => marketplace.updateAppointmentRequest(item.id, status, contacted);
    };
    change(() => writeOnTop(look, write), {
      done: status === 'won' ? 'Tebrikler! Kazanım raporuna işlendi.' : undefined,
    });
  };

  return (
    <>
      {choices.map((choice) => (
        <Button
          key={choice.dataKey}
          variant="outlined"
          enabled={!saving}
          onPressed={() => move(choice)}
          dataKey={choice.dataKey}
        >
          {choice.label}
        </Button>
      ))}
      {offers.canMove && item.status === 'new' && (
        <Note faint dataKey="appt-close-silent-note">
          Görüşmeden kapatılan talep dönüş sayılmaz.
        </Note>
      )}
    </>
  );
}
