import { beforeAll, beforeEach, inject, vi } from 'vitest';
import { cdp, page } from 'vitest/browser';
import { startClock } from '../../scripts/testClock.mjs';

// As `main.tsx` does: tests also run in an older browser.
if (!('Temporal' in globalThis)) await import('~/platform/olderPhones');

const SETTINGS = { 'prefers-color-scheme': 'light', 'prefers-reduced-motion': 'no-preference' };

const isPutBack = () => Object.entries(SETTINGS).every(([name, value]) => matchMedia(`(${name}: ${value})`).matches);

// Several files share one page of the browser: whatever one of them changed about the phone ends with it.
beforeAll(async () => {
  // Refused when no finger is down.
  await cdp()
    .send('Input.dispatchTouchEvent', { type: 'touchCancel', touchPoints: [] })
    .catch(() => {});
  const features = Object.entries(SETTINGS).map(([name, value]) => ({ name, value }));
  await cdp().send('Emulation.setEmulatedMedia', { features });
  await page.viewport(360, 740);
  await vi.waitUntil(isPutBack, { timeout: 10_000 });
  await cdp().send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes: 'all' });
});

// A page that has been left, even for another application, takes no more taps, from none of the files after it.
navigation.onnavigate = (event) => {
  if (event.destination.sameDocument || event.downloadRequest !== null) return;
  event.preventDefault();
  throw new Error(`A test must not leave its page, as for ${event.destination.url}`);
};
window.open = (url) => {
  throw new Error(`A test must not open a window, as for ${url}`);
};

beforeEach(startClock(inject('testStart')));
