import { provider } from '~/core/container';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { platform } from '~/platform';
import { ShiftLocationPinger } from './ShiftLocationPinger';
import { myShiftStatusProvider } from './shiftProviders';

/**
 * Goes on with an open shift whenever its member enters the workshop, and ends with the session, in whatever way that
 * ends.
 */
export const shiftLocationPingerProvider = provider(
  (ref) => {
    const reload = () => ref.container.invalidate(myShiftStatusProvider);
    const pinger = new ShiftLocationPinger(() => ref.read(shiftRepositoryProvider), reload);
    const stop = () => void pinger.stop();
    ref.onDispose(stop);
    ref.onDispose(ref.read(authControllerProvider.controller).onSessionEnd(stop));
    let isUnanswered = false;
    // A member who has legal texts to accept is let into nothing else before.
    const goOn = async (isInWorkshop: boolean) => {
      isUnanswered = isInWorkshop && !(await pinger.syncWithBackend());
    };
    const askAgain = () => {
      if (isUnanswered) void goOn(ref.read(legalGateProvider).status === 'clear');
    };
    ref.listen(legalGateProvider, goOn, { select: ({ status }) => status === 'clear', immediately: true });
    ref.onDispose(NetworkStatus.offline.listen((offline) => offline || askAgain()));
    ref.onDispose(platform.lifecycle.onResumed(askAgain));
    return pinger;
  },
  { name: 'shiftLocationPinger' },
);
