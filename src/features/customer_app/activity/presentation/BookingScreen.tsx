import eventBusy from 'icon:event_busy';
import { useState } from 'react';
import { family, useController, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { useStaysWhenLeft } from '~/core/router/useStaysWhenLeft';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { useHaveCome } from '~/shared/widgets/Together';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { garageProvider } from '../../garage/garageProviders';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { SignInFirst } from '../../session/SignInFirst';
import { bookingSlotsProvider } from '../activityProviders';
import { BookingDraft } from '../BookingDraft';
import { newBooking } from '../newBooking';
import { BookingForm, type BookingFormProps } from './BookingForm';

interface BookingScreenProps {
  slug: string;
  /** The booking that gets another time; a new one when absent. */
  rescheduleId?: number;
}

/** Chooses a time in a workshop's calendar. */
export function BookingScreen({ slug, rescheduleId }: BookingScreenProps) {
  const { container } = useAppContext();
  const accountId = useWatch(customerSessionProvider, ({ account }) => account?.id);
  // Who has to sign in again finds everything as it was; whoever signs in instead finds nothing of it.
  const [bookingOf] = useState(() =>
    family((_accountId: number) => {
      const draft = new BookingDraft(container.read(customerSessionProvider).account?.phone);
      return { draft, book: newBooking(container, draft) };
    }),
  );
  if (accountId === undefined) return <SignInFirst title="Randevu al" heading="Randevu almak için giriş yap" />;
  return (
    <Scaffold title={rescheduleId === undefined ? 'Randevu al' : 'Saati değiştir'} contentWidth={560}>
      <Calendar key={accountId} slug={slug} rescheduleId={rescheduleId} {...bookingOf(accountId)} />
    </Scaffold>
  );
}

function Calendar({ draft, ...booking }: Omit<BookingFormProps, 'calendar'>) {
  const { container } = useAppContext();
  const { pages } = useController(draft);
  useKeptForm('booking', draft);
  useStaysWhenLeft();
  const source = bookingSlotsProvider({ slug: booking.slug, from: pages.at(-1) });
  const { value: calendar, loading, error } = useWatch(source);
  // A new booking's fields begin with them.
  const haveCome = useHaveCome(booking.rescheduleId === undefined ? [garageProvider] : [], calendar !== undefined);
  if (!calendar && !loading) {
    return <ErrorRetry error={error} title="Takvim yüklenemedi" onRetry={() => container.invalidate(source)} />;
  }
  if (!calendar || !haveCome) return <CentredProgress />;
  if (!calendar.enabled || (calendar.days.length === 0 && pages.length === 0)) {
    return (
      <EmptyState
        icon={eventBusy}
        title="Bu dükkânın takvimi şu an kapalı"
        subtitle="Dükkânı telefonla ya da WhatsApp'tan arayabilirsin."
      />
    );
  }
  return <BookingForm {...booking} draft={draft} calendar={calendar} />;
}
