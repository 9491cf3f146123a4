import { routerProvider } from '~/app/router/routerProvider';
import type { Ref } from '~/core/container';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { keepPushAgreement, pushPermissionChoice } from '~/platform/pushPermission';
import { showPermissionRationale } from '~/shared/widgets/showPermissionRationale';

/** The page after the sign-in comes first. */
const SETTLE_MS = 800;

/** A member who has texts to accept gets to those first. */
const pastLegalGate = (ref: Ref) =>
  new Promise<void>((resolve) => {
    const isClear = () => ref.read(legalGateProvider).status === 'clear';
    const goOn = () => {
      if (!isClear()) return;
      stop();
      resolve();
    };
    const stop = ref.container.listen(legalGateProvider, goOn);
    goOn();
  });

/** Whether the phone may ask to let notifications through. Says once what they are for, before it does. */
export async function mayAskPermission(ref: Ref): Promise<boolean> {
  const choice = await pushPermissionChoice();
  if (choice !== undefined) return choice;
  await pastLegalGate(ref);
  await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
  const router = ref.read(routerProvider);
  if (!router.current || !AuthState.isSignedIn(ref.read(authControllerProvider))) return false;
  const isAgreed = await showPermissionRationale({ router });
  // Nobody can say no to it: who has not seen it to its end is told another time.
  if (isAgreed) await keepPushAgreement();
  return isAgreed;
}
