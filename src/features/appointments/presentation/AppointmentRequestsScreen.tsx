import calendarWeek from 'icon:calendar_view_week';
import eventBusy from 'icon:event_busy';
import storefront from 'icon:storefront';
import tune from 'icon:tune';
import { useWatch } from '~/core/container';
import { useFresh } from '~/core/data/useFresh';
import { useNow } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { useHastyTaps } from '~/core/router/useHastyTaps';
import { SignalColor } from '~/core/theme/SignalColor';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { BookingAccess } from '~/features/bookings/BookingAccess';
import { bookingSettingsProvider } from '~/features/providers/bookingSettings';
import { appointmentRequestsProvider } from '~/features/providers/marketplace';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Button } from '~/ui/Button';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import { type AppointmentRow, appointmentRows } from '../appointmentRows';
import { AppointmentRequestCard } from './AppointmentRequestCard';
import classes from './AppointmentRequestCard.module.css';

const TITLE = 'Randevu Talepleri';

function useBookingRights() {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  return {
    user,
    seesCalendar: BookingAccess.canSeeCalendar(user, business),
    managesCalendar: BookingAccess.canManageSettings(user, business),
  };
}

/** What customers ask for on the workshop's public page: prices, appointments, booked times. */
export function AppointmentRequestsScreen() {
  const router = useRouter();
  const { user, seesCalendar, managesCalendar } = useBookingRights();
  if (user && !RolePermissions.canViewQuoteRequests(user.access)) {
    return (
      <LockedPage
        title={TITLE}
        heading="Randevuları görmek için «Teklif taleplerini ve randevuları görme» yetkisi gerekir. Yetki için işletme sahibinize başvurun."
      />
    );
  }
  return (
    <Scaffold
      title={TITLE}
      contentWidth={640}
      actions={
        <>
          {seesCalendar && (
            <IconButton
              icon={calendarWeek}
              tooltip="Randevu ajandası"
              onPressed={() => void router.push('/bookings')}
              dataKey="appointments-agenda"
            />
          )}
          {managesCalendar && (
            <IconButton
              icon={tune}
              tooltip="Takvim ayarları"
              onPressed={() => void router.push('/booking-settings')}
              dataKey="appointments-booking-settings"
            />
          )}
        </>
      }
    >
      <Inbox />
    </Scaffold>
  );
}

function Inbox() {
  const { seesCalendar } = useBookingRights();
  useFresh(appointmentRequestsProvider);
  return (
    <Loaded source={appointmentRequestsProvider} placeholder={<SkeletonList />}>
      {(items) => (
        <>
          {seesCalendar && <CalendarOffNotice />}
          {items.length === 0 ? <NoRequests /> : <Requests items={items} />}
        </>
      )}
    </Loaded>
  );
}

function CalendarOffNotice() {
  const router = useRouter();
  const { managesCalendar } = useBookingRights();
  const { value: settings } = useWatch(bookingSettingsProvider);
  if (!settings || settings.enabled) return null;
  return (
    <TintedBox color={SignalColor.blue} dataKey="appointments-calendar-off">
      <Text>Takvimden randevu almıyorsunuz. Açmak için: Randevu takvimi ayarları.</Text>
      {managesCalendar && (
        <Button variant="text" onPressed={() => void router.push('/booking-settings')}>
          Ayarlar
        </Button>
      )}
    </TintedBox>
  );
}

function NoRequests() {
  const router = useRouter();
  const { user, seesCalendar } = useBookingRights();
  const opensShowcase = seesCalendar && RolePermissions.canManageShowcase(user?.access);
  return (
    <EmptyState
      icon={eventBusy}
      title="Henüz randevu talebi yok"
      subtitle="Müşterilerden gelen randevu ve fiyat talepleri burada listelenir."
      actionLabel={opensShowcase ? 'Vitrinimi Aç' : undefined}
      actionIcon={storefront}
      onAction={() => void router.push('/marketplace')}
    />
  );
}

const keyOf = (row: AppointmentRow) => ('item' in row ? row.item.id : `section-${row.section}`);

function Requests({ items }: { items: readonly AppointmentRequestItem[] }) {
  const rows = appointmentRows(items, useNow());
  // Whoever is answered goes elsewhere, and the next customer moves up.
  const stopHasty = useHastyTaps(rows.map(keyOf));
  return (
    <div onClickCapture={stopHasty}>
      <VirtualList items={rows} keyOf={keyOf} itemHeight={220} label={TITLE}>
        {(row) =>
          'item' in row ? (
            <AppointmentRequestCard item={row.item} />
          ) : (
            <h2 className={classes.section} data-key={`appointments-section-${row.section}`}>
              {row.title}
            </h2>
          )
        }
      </VirtualList>
    </div>
  );
}
