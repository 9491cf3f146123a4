const systemClock = () => Temporal.Now.instant();

let clock = systemClock;

/** The one source of "now": today, overdue and remaining time all follow it. */
export const AppClock = {
  now: (): Temporal.Instant => clock(),

  /** Lets a test choose the time; call the returned function to give the system clock back. */
  replace(next: () => Temporal.Instant): () => void {
    clock = next;
    return () => {
      clock = systemClock;
    };
  },
};
