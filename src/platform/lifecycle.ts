export interface AppLifecycle {
  /** Calls back each time the app comes to the foreground again; the returned function ends that. */
  onResumed(listener: () => void): () => void;
  /** Calls back each time that the app leaves the foreground. */
  onHidden(listener: () => void): () => void;
  /** Calls back each time that the phone has a connection again, for all that it can tell. */
  onConnected(listener: () => void): () => void;
  /** Starts the app anew. Of what is open, only what was entered on its pages survives. */
  restart(): void;
  /** Whether it has begun like that, or because its user wanted so. */
  isRestarted(): boolean;
}

const whenever = (state: DocumentVisibilityState) => (listener: () => void) => {
  const changed = () => {
    if (document.visibilityState === state) listener();
  };
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
};

export const browserLifecycle: AppLifecycle = {
  onResumed: whenever('visible'),
  onHidden: whenever('hidden'),
  onConnected(listener) {
    window.addEventListener('online', listener);
    return () => window.removeEventListener('online', listener);
  },
  restart: () => location.reload(),
  isRestarted: () =>
    performance
      .getEntriesByType('navigation')
      .some((entry) => entry instanceof PerformanceNavigationTiming && entry.type === 'reload'),
};
