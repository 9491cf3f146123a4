export interface UrlLauncher {
  /**
   * Opens a link in the app that is made for it: whatever the phone chooses (`platform`), or outside this one
   * (`external`). False when nothing would take it. Call it within the tap that asks for it, or it is blocked.
   */
  open(url: string, mode: 'platform' | 'external'): Promise<boolean>;
}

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
    return true;
  },
};
