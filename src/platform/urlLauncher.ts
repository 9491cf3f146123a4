import { isApple } from './isApple';

export interface UrlLauncher {
  /**
   * Opens a page, a call, a message or a place outside this app, in the one that is made for it. False when nothing
   * would take it.
   *
   * Called within the tap that asks for it, or it is blocked: an address that has to be asked for comes as a promise,
   * of none when there is nothing to open after all.
   */
  open(address: string | Promise<string | undefined>): Promise<boolean>;
}

const PAGES = ['https:', 'http:'];
/** Anything else could run in this app, or give an order to the phone. */
const OPENED = [...PAGES, 'tel:', 'sms:', 'mailto:', 'geo:'];

/** As the browser reads it, which overlooks blanks and line breaks. */
const protocolOf = (url = '') => (URL.canParse(url) ? new URL(url).protocol : '');

/** How long an application may take to come to the front. */
const TAKEN_WITHIN_MS = 2_000;

/** Browsers remember a tap for some 5 s. */
const REMEMBERED_MS = 3_000;

/**
 * An iPhone forgets it with the first request or read. Only timers that the tap has set still know of it, for 1 s: an old
 * phone may be late by half of that.
 */
const REMEMBERED_BY_TIMERS_MS = [0, 300];

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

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

const WAITING = `<meta name="viewport" content="width=device-width"><meta name="color-scheme" content="light dark">
  <title>Ravelo</title><p>Hazırlanıyor…</p>`;

/** One that waits for its address, which may take long: nobody should look at nothing. */
function reserveWindow(): Window | null {
  const opened = openWindow('');
  if (opened) {
    opened.document.documentElement.innerHTML = WAITING;
    opened.document.body.style.cssText = 'margin-top: 40vh; font: 18px system-ui; text-align: center';
  }
  return opened;
}

async function openNow(url = ''): Promise<boolean> {
  const protocol = protocolOf(url);
  if (!OPENED.includes(protocol)) return false;
  if (PAGES.includes(protocol)) return openWindow(url) !== null;
  // Elsewhere nothing takes it: an iPhone shows an error in place of the app, others count the tap as used.
  if (protocol === 'geo:' && !/Android/.test(navigator.userAgent)) return false;
  const link = document.createElement('a');
  link.href = url;
  link.click();
  // An iPhone asks before it calls, with this page still in front, and says itself what it can't open.
  return isApple() || losesFocus();
}

export const browserUrlLauncher: UrlLauncher = {
  async open(address) {
    if (typeof address === 'string') return openNow(address);
    let hasCome = false;
    const onEnd = () => {
      hasCome = true;
    };
    const coming = address.then(onEnd, onEnd);
    const chances = isApple() ? REMEMBERED_BY_TIMERS_MS.map(pause) : [Promise.race([coming, pause(REMEMBERED_MS)])];
    for (const chance of chances) {
      await chance;
      // So soon, it can still be handed to the application made for it.
      if (hasCome) return openNow(await address);
    }
    let reserved = reserveWindow();
    try {
      const url = await address;
      if (!url || !reserved || reserved.closed || !PAGES.includes(protocolOf(url))) return false;
      reserved.location.replace(url);
      reserved = null;
      return true;
    } finally {
      reserved?.close();
    }
  },
};
