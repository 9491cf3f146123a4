export interface UrlLauncher {
  /**
   * Opens a link in the app that is made for it: whatever the phone chooses (`platform`), or outside this one
   * (`external`). False when nothing would take it. Call it within the tap that asks for it, or it is blocked.
   */
  open(url: string, mode: 'platform' | 'external'): Promise<boolean>;
}

/** How long an application may take to come to the front. */
const TAKEN_WITHIN_MS = 2_000;

/** Whether anything has taken a link, which browsers don't say: what did takes the focus as well. */
const losesFocus = () =>
  new Promise<boolean>((resolve) => {
    const signal = AbortSignal.timeout(TAKEN_WITHIN_MS);
    window.addEventListener('blur', () => resolve(true), { signal });
    document.addEventListener('visibilitychange', () => resolve(true), { signal });
    signal.addEventListener('abort', () => resolve(false));
  });

export const browserUrlLauncher: UrlLauncher = {
  async open(url, mode) {
    if (mode === 'external' && /^https?:/i.test(url)) {
      const opened = window.open(url, '_blank');
      if (opened) opened.opener = null;
      return opened !== null;
    }
    // These would run in the app instead of opening something outside it.
    if (/^\s*(javascript|data|vbscript|blob):/i.test(url)) return false;
    const link = document.createElement('a');
    link.href = url;
    link.click();
    return losesFocus();
  },
};
