const systemClock = () => Temporal.Now.instant();

let clock = systemClock;

/** The one source of "now": today, overdue and remaining time all follow it. */
export const AppClock = {
  now: (): Temporal.Instant => clock(),

  /** How long ago it was read, in milliseconds. A clock that was put back since is as far off as one that has gone on. */
  distanceTo: (reading: Temporal.Instant, now = clock()): number =>
    Math.abs(now.epochMilliseconds - reading.epochMilliseconds),

  /** Lets a test choose the time; call the returned function to give the system clock back. */
  replace(next: () => Temporal.Instant): () => void {
    clock = next;
    return () => {
      clock = systemClock;
    };
  },
};
