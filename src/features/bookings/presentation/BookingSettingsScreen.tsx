/*
 * Chooses between a notice about a missing permission, an empty state and the settings form. The
 * user and the business are watched, so a change in either one makes the choice anew. The settings
 * are asked for only in the last case, through `LoadedPage`, which hands them to the form.
 */
import eventBusy from 'icon:event_busy';
import { useWatch } from '~/core/container';
import { useAhead } from '~/core/data/useAhead';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { bookingSettingsProvider } from '~/features/providers/bookingSettings';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { BookingAccess } from '../BookingAccess';
import { bookingClosuresProvider } from '../bookingProviders';
import { BookingSettingsForm } from './BookingSettingsForm';

const TITLE = 'Randevu takvimi';

/** When and how customers can book. */
export function BookingSettingsScreen() {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const canManage = BookingAccess.canManageSettings(user, business);
  // Called before the early returns because a hook has to run on each render in the same order.
  // The condition therefore sits in the argument, and an empty list stands for nothing to load.
  useAhead(canManage ? [bookingClosuresProvider] : []);
  // Comes before the wider check, so that a user without this permission reads whom to ask, not
  // that the calendar is unavailable. Without a user this branch is skipped.
  if (user && !RolePermissions.canManageClosures(user.access)) {
    return (
      <Scaffold title={TITLE} contentWidth={640}>
        <Text dataKey="booking-settings-role">
          Takvim ayarlarını değiştirmek için «Takvim ve müsaitlik» yetkisi gerekir. Yetki için işletme sahibinize
          başvurun.
        </Text>
      </Scaffold>
    );
  }
  if (!canManage) {
    return (
      <Scaffold title={TITLE}>
        <EmptyState
          icon={eventBusy}
          title="Takvimden randevu şu an kullanılamıyor."
          dataKey="booking-settings-unavailable"
        />
      </Scaffold>
    );
  }
  return (
    <LoadedPage title={TITLE} source={bookingSettingsProvider}>
      {(settings) => <BookingSettingsForm settings={settings} />}
    </LoadedPage>
  );
}
