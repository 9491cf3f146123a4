import { provider } from '~/core/container';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { ShiftLocationPinger } from './ShiftLocationPinger';

/** Goes on with an open shift whenever its member signs in, and ends with the session, in whatever way that ends. */
export const shiftLocationPingerProvider = provider(
  (ref) => {
    const pinger = new ShiftLocationPinger(() => ref.read(shiftRepositoryProvider));
    const stop = () => void pinger.stop();
    ref.onDispose(stop);
    ref.onDispose(ref.read(authControllerProvider.controller).onLeaving(stop));
    const goOn = (isSignedIn: boolean) => {
      if (isSignedIn) void pinger.syncWithBackend();
    };
    ref.listen(authControllerProvider, goOn, { select: AuthState.isSignedIn, immediately: true });
    return pinger;
  },
  { name: 'shiftLocationPinger' },
);
