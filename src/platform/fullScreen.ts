export interface FullScreen {
  /**
   * Gives the whole screen to the app and keeps it lit, a phone's turned on its side, until the returned function is
   * called. `onEnded` hears of it when somebody ends it by the phone's own means.
   */
  enter(onEnded: () => void): () => void;
}

/** Screens whose shorter side has at least so many pixels stand as they are put. */
const TABLET = 600;

/** Not in every list of what browsers can do. */
type Turning = ScreenOrientation & { lock?: (to: 'landscape') => Promise<void> };

async function fill(signal: AbortSignal): Promise<void> {
  await document.documentElement.requestFullscreen({ navigationUI: 'hide' });
  if (signal.aborted) await document.exitFullscreen();
  else if (Math.min(screen.width, screen.height) < TABLET) await (screen.orientation as Turning).lock?.('landscape');
}

/** The phone lets its screen go dark again each time that the app is hidden. */
function keepLit(signal: AbortSignal): void {
  let light: WakeLockSentinel | undefined;
  const turnOn = async () => {
    if (document.visibilityState !== 'visible') return;
    light = await navigator.wakeLock.request('screen');
    if (signal.aborted) await light.release();
  };
  const tryOn = () => void turnOn().catch(() => {});
  tryOn();
  document.addEventListener('visibilitychange', tryOn, { signal });
  signal.addEventListener('abort', () => void light?.release());
}

export const browserFullScreen: FullScreen = {
  enter(onEnded) {
    const ending = new AbortController();
    const { signal } = ending;
    // Some browsers can do none of it: then the page fills what there is.
    void fill(signal).catch(() => {});
    keepLit(signal);
    document.addEventListener('fullscreenchange', () => document.fullscreenElement || onEnded(), { signal });
    return () => {
      ending.abort();
      // That lets the phone turn freely again, too.
      if (document.fullscreenElement) void document.exitFullscreen();
    };
  },
};
