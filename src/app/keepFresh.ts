import type { Container } from '~/core/container';
import { reloadAfterAbsence } from '~/core/data/dataVersion';
import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { platform } from '~/platform';

const PAUSE_MS = 60_000;

/**
 * Coming back to the app and a new day count like a write by somebody else: whatever is on the screen loads anew, and
 * so do what the member may do and the vehicle owner's account. Nothing loads while the app is hidden.
 */
export function keepFresh(container: Container): () => void {
  const auth = container.read(authControllerProvider.controller);
  const customer = container.read(customerSessionProvider.controller);
  let readAt: Temporal.Instant | undefined;
  let midnight: ReturnType<typeof setTimeout> | undefined;

  const awaitMidnight = () => {
    clearTimeout(midnight);
    const tomorrow = IstanbulTime.instant(IstanbulTime.today().add({ days: 1 }));
    midnight = setTimeout(renew, AppClock.now().until(tomorrow).total('milliseconds'));
  };
  const renew = () => {
    awaitMidnight();
    void auth.refreshBusiness();
    void customer.refresh();
    const now = AppClock.now();
    if (readAt && AppClock.distanceTo(readAt, now) < PAUSE_MS && IstanbulTime.isToday(readAt, now)) return;
    readAt = now;
    reloadAfterAbsence(container);
  };
  awaitMidnight();
  const stops = [
    platform.lifecycle.onResumed(renew),
    platform.lifecycle.onHidden(() => clearTimeout(midnight)),
    () => clearTimeout(midnight),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
