/*
 * Draws the dashboard's top bar: the business name over the member's name and role, with search,
 * notifications and, for owners, referrals. The buttons push their page, so that going back leads
 * to the dashboard again. The unread count is watched inside the bell alone, so a new notification
 * redraws the bell and not the whole bar.
 */
import notifications from 'icon:notifications';
import notificationsActive from 'icon:notifications_active-fill';
import redeem from 'icon:redeem';
import search from 'icon:search';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { BadgePulse } from '~/core/theme/motion/BadgePulse';
import type { Business } from '~/domain/entities/Business';
import type { User } from '~/domain/entities/User';
import { UserRole } from '~/domain/enums/UserRole';
import { unreadNotificationCountProvider } from '~/features/providers/inAppNotifications';
import { AppBar } from '~/ui/AppBar';
import { Badge, Badged } from '~/ui/Badge';
import { IconButton } from '~/ui/IconButton';
import { PageTitle } from '~/ui/PageTitle';
import classes from './DashboardAppBar.module.css';

export function DashboardAppBar({ user, business }: { user: User; business: Business }) {
  const router = useRouter();
  // Gives back a handler instead of navigating at once, since it is called while drawing:
  // `open('/search')` only prepares the tap.
  const open = (location: string) => () => void router.push(location);
  return (
    <AppBar
      title={
        <>
          <PageTitle className={classes.name}>{business.name}</PageTitle>
          <span className={classes.member}>{`${user.fullName} • ${UserRole[user.role].label}`}</span>
        </>
      }
      actions={
        <>
          <IconButton icon={search} tooltip="Ara" onPressed={open('/search')} dataKey="dashboard-search" />
          <Bell onPressed={open('/notifications')} />
          {user.access.isOwner && <IconButton icon={redeem} tooltip="Referanslarım" onPressed={open('/referrals')} />}
        </>
      }
    />
  );
}

function Bell({ onPressed }: { onPressed: () => void }) {
  // Counts as 0 until the number is known, which gives the plain bell without a badge.
  const { value: count = 0 } = useWatch(unreadNotificationCountProvider);
  // `BadgePulse` stays mounted at zero and only the `Badge` inside it comes and goes, so it is
  // there to receive the change from 0 to 1.
  return (
    <Badged badge={<BadgePulse count={count}>{count > 0 && <Badge label={count} />}</BadgePulse>}>
      <IconButton
        icon={count > 0 ? notificationsActive : notifications}
        tooltip="Bildirimler"
        onPressed={onPressed}
        dataKey="dashboard-notifications"
      />
    </Badged>
  );
}
