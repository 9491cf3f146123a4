import { provider } from '~/core/container';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { ShiftLocationPinger } from './ShiftLocationPinger';

/** Goes on with an open shift whenever its member enters the workshop, and ends with the session, in whatever way that ends. */
export const shiftLocationPingerProvider = provider(
  (ref) => {
    const pinger = new ShiftLocationPinger(() => ref.read(shiftRepositoryProvider));
    const stop = () => void pinger.stop();
    ref.onDispose(stop);
    ref.onDispose(ref.read(authControllerProvider.controller).onLeaving(stop));
    // A member who has legal texts to accept is let into nothing else before.
    const goOn = (isInWorkshop: boolean) => {
      if (isInWorkshop) void pinger.syncWithBackend();
    };
    ref.listen(legalGateProvider, goOn, { select: ({ status }) => status === 'clear', immediately: true });
    return pinger;
  },
  { name: 'shiftLocationPinger' },
);
