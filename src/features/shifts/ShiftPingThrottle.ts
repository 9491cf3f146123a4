import { AppClock } from '~/core/utils/AppClock';

export const PING_INTERVAL_MS = 300_000;

/** At most one position every five minutes, whatever the phone reports. */
export class ShiftPingThrottle {
  /** None: the next one may go at once. */
  lastSent: Temporal.Instant | undefined;

  /** Whoever is told yes has taken the turn, also when nothing comes of it. */
  shouldSend(now: Temporal.Instant): boolean {
    if (this.lastSent && AppClock.distanceTo(this.lastSent, now) < PING_INTERVAL_MS) return false;
    this.lastSent = now;
    return true;
  }
}
