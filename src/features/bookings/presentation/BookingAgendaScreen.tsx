import eventBusy from 'icon:event_busy';
import tune from 'icon:tune';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { BookingAccess } from '../BookingAccess';
import { BookingAgendaView } from './BookingAgendaView';

const TITLE = 'Randevu ajandası';

/** Who comes when, with the workshop's answer to those who wait for one. */
export function BookingAgendaScreen() {
  const router = useRouter();
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  if (user && !RolePermissions.canViewQuoteRequests(user.access)) {
    return (
      <LockedPage
        title={TITLE}
        heading="Randevuları görmek için «Teklif taleplerini ve randevuları görme» yetkisi gerekir. Yetki için işletme sahibinize başvurun."
      />
    );
  }
  if (!BookingAccess.canSeeCalendar(user, business)) {
    return (
      <Scaffold title={TITLE}>
        <EmptyState
          icon={eventBusy}
          title="Takvimden randevu şu an kullanılamıyor."
          dataKey="booking-agenda-unavailable"
        />
      </Scaffold>
    );
  }
  return (
    <Scaffold
      title={TITLE}
      contentWidth={640}
      actions={
        BookingAccess.canManageSettings(user, business) && (
          <IconButton
            icon={tune}
            tooltip="Takvim ayarları"
            onPressed={() => void router.push('/booking-settings')}
            dataKey="booking-agenda-settings"
          />
        )
      }
    >
      <BookingAgendaView />
    </Scaffold>
  );
}
