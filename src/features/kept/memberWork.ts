import { type ControllerProvider, controllerProvider, type Ref } from '~/core/container';
import { type Work, WorkInFlight, type WorkOptions } from '~/data/WorkInFlight';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';

/** The work in flight of whoever is signed in. It ends with its member, and waits for one whose session has run out. */
export function memberWork<W extends Work, Result>(
  name: string,
  options: (ref: Ref) => WorkOptions<W, Result>,
  onBegun?: (work: WorkInFlight<W, Result>, ref: Ref) => void,
): ControllerProvider<WorkInFlight<W, Result>> {
  const provider: ControllerProvider<WorkInFlight<W, Result>> = controllerProvider(
    (ref) => {
      ref.watch(memberProvider);
      const work = new WorkInFlight(options(ref));
      onBegun?.(work, ref);
      // Begins anew at once, so that nothing goes on in the name of the next.
      ref.listen(memberProvider, () => void ref.container.read(provider.controller));
      ref.listen(authControllerProvider, (isBack) => isBack && work.storeAgain(), { select: AuthState.isSignedIn });
      return work;
    },
    { name },
  );
  return provider;
}
