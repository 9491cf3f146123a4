/*
 * Fills a page that needs a vehicle owner's account as long as there is none. The session state
 * decides what stands in the scaffold: progress while it loads, a notice when the account could
 * not be read, and otherwise an invitation that leads to the sign-in page.
 */
import lock from 'icon:lock';
import login from 'icon:login';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';
import { customerSessionProvider } from './customerSessionProvider';
import { customerSessionWaiting } from './customerSessionWaiting';

interface SignInFirstProps {
  title: string;
  /** Says what the page would hold. */
  heading: string;
  subtitle?: string;
  icon?: string;
}

/** Stands in the place of a page that is for vehicle owners with an account. */
export function SignInFirst({
  title,
  heading,
  subtitle = 'Bunun için müşteri hesabınla giriş yapman gerekiyor.',
  icon = lock,
}: SignInFirstProps) {
  const router = useRouter();
  // A session with an account gets the invitation too, so whoever shows this has to check for one
  // first.
  const session = useWatch(customerSessionProvider);
  return (
    <Scaffold title={title}>
      {customerSessionWaiting(session) ?? (
        <EmptyState
          icon={icon}
          title={heading}
          subtitle={subtitle}
          actionLabel="Giriş yap"
          actionIcon={login}
          onAction={() => void router.push('/m/giris')}
        />
      )}
    </Scaffold>
  );
}
