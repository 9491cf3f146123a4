/*
 * Builds the tour controller for the current member and has it send waiting changes whenever the
 * app is resumed.
 */
import { controllerProvider } from '~/core/container';
import { attempt } from '~/core/utils/attempt';
import { onboardingRepositoryProvider } from '~/data/providers/onboardingRepositoryProvider';
import { currentUserProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { TourController } from './TourController';

const appVersion = () =>
  attempt(async () => (await platform.packageInfo()).version, '[Onboarding] package info unavailable: ');

/** The member's guided tours. */
export const tourControllerProvider = controllerProvider(
  (ref) => {
    // Watched for its changes alone: another member needs another controller, while the id itself
    // is only read.
    ref.watch(memberProvider);
    const member = ref.read(currentUserProvider)?.id;
    const tours = new TourController({ member, repository: ref.watch(onboardingRepositoryProvider), appVersion });
    // `onResumed` hands back its own unsubscribe, so a disposed controller is no longer called.
    ref.onDispose(platform.lifecycle.onResumed(() => void tours.flushPending()));
    return tours;
  },
  { name: 'tours' },
);
