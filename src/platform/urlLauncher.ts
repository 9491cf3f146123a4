export interface UrlLauncher {
  /**
   * Opens a link in the app that is made for it: whatever the phone chooses (`platform`), or outside this one
   * (`external`). False when nothing would take it. Call it within the tap that asks for it, or it is blocked.
   */
  open(url: string, mode: 'platform' | 'external'): Promise<boolean>;
  /**
   * Lets `work` ask for an address first, however long that takes, and open it outside this app. Call it within the tap
   * as well: there is a window for the address from the moment that the tap would be forgotten until `work` ends.
   */
  reserve<T>(work: (link: ReservedLink) => Promise<T>): Promise<T>;
}

export interface ReservedLink {
  /** Whether an address would open now. */
  canOpen(): boolean;
  open(url: string): Promise<boolean>;
}

const PAGES = ['https:', 'http:'];
/** Anything else could run in this app, or give an order to the phone. */
const OPENED = [...PAGES, 'tel:', 'sms:', 'mailto:', 'geo:'];

/** As the browser reads it, which overlooks blanks and line breaks. */
const protocolOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '');

/** How long an application may take to come to the front. */
const TAKEN_WITHIN_MS = 2_000;

/** Browsers remember a tap for some 5 s. One that opens its address sooner can hand it to the app made for it. */
const RESERVED_AFTER_MS = 3_000;

/** Whether anything has taken a link, which browsers don't say: what did takes the focus as well. */
const losesFocus = () =>
  new Promise<boolean>((resolve) => {
    const signal = AbortSignal.timeout(TAKEN_WITHIN_MS);
    window.addEventListener('blur', () => resolve(true), { signal });
    document.addEventListener('visibilitychange', () => resolve(true), { signal });
    signal.addEventListener('abort', () => resolve(false));
  });

function openWindow(url: string): Window | null {
  const opened = window.open(url, '_blank');
  if (opened) opened.opener = null;
  return opened;
}

export const browserUrlLauncher: UrlLauncher = {
  async open(url, mode) {
    const protocol = protocolOf(url);
    if (!OPENED.includes(protocol)) return false;
    if (mode === 'external' && PAGES.includes(protocol)) return openWindow(url) !== null;
    const link = document.createElement('a');
    link.href = url;
    link.click();
    return losesFocus();
  },

  async reserve(work) {
    let reserved: Window | null | undefined;
    const timer = setTimeout(() => {
      reserved = openWindow('');
    }, RESERVED_AFTER_MS);
    const link: ReservedLink = {
      canOpen: () => (reserved === undefined ? navigator.userActivation.isActive : reserved?.closed === false),
      async open(url) {
        clearTimeout(timer);
        if (!reserved) return browserUrlLauncher.open(url, 'external');
        if (reserved.closed || !PAGES.includes(protocolOf(url))) return false;
        reserved.location.replace(url);
        reserved = undefined;
        return true;
      },
    };
    try {
      return await work(link);
    } finally {
      clearTimeout(timer);
      reserved?.close();
    }
  },
};
