export interface AppLifecycle {
  /** Calls back each time the app comes to the foreground again; the returned function ends that. */
  onResumed(listener: () => void): () => void;
}

export const browserLifecycle: AppLifecycle = {
  onResumed(listener) {
    const changed = () => {
      if (document.visibilityState === 'visible') listener();
    };
    document.addEventListener('visibilitychange', changed);
    return () => document.removeEventListener('visibilitychange', changed);
  },
};
