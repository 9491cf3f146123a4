/*
 * Decides from the session what the inbox page shows. Whatever customerSessionWaiting returns
 * comes first, then the list if there is an account, and otherwise an invitation to sign in. The
 * session is watched, so a sign-in replaces the invitation with the list.
 */
import login from 'icon:login';
import notifications from 'icon:notifications';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { customerSessionWaiting } from '~/features/customer_app/session/customerSessionWaiting';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';
import { CustomerNotificationList } from './CustomerNotificationList';

/** What a vehicle owner was told about appointments, services and reviews. */
export function CustomerNotificationsScreen() {
  // `legalPending` also sets the width: 640 while it holds, otherwise whatever Scaffold takes by
  // default.
  const session = useWatch(customerSessionProvider);
  return (
    <Scaffold title="Bildirimler" contentWidth={session.legalPending ? 640 : undefined}>
      {customerSessionWaiting(session) ?? (session.account ? <CustomerNotificationList /> : <SignedOut />)}
    </Scaffold>
  );
}

/**
 * The sign-in page is pushed on top of this one, so going back leads to the inbox again.
 */
function SignedOut() {
  const router = useRouter();
  return (
    <EmptyState
      icon={notifications}
      title="Bildirimlerin burada durur"
      subtitle="Randevu, servis ve yorum haberleri için giriş yap."
      actionLabel="Giriş yap"
      actionIcon={login}
      onAction={() => void router.push('/m/giris')}
    />
  );
}
