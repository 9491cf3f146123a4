/** Each window of the app holds it, from its start to its end. */
const WINDOW = 'ravelo-window';
/** The page that was here before takes a moment to go. */
const LONGEST_WAIT_MS = 500;
const LONGEST_CHANGE_MS = 5_000;

/**
 * A new version that has come to the phone waits for the next start, which is now: the page loads again, with it. Not
 * while another window works with the old one: the code that is still missing there would be gone.
 *
 * The app may not begin before. While it asks for more of its code, the browser keeps the old service worker to answer.
 */
export async function takeNewVersion(): Promise<void> {
  const { serviceWorker, locks } = navigator;
  if (!serviceWorker) return;
  const registration = serviceWorker.controller && (await serviceWorker.getRegistration());
  if (registration?.waiting) {
    const signal = AbortSignal.timeout(LONGEST_WAIT_MS);
    await locks.request(WINDOW, { signal }, () => changeTo(registration.waiting)).catch(() => {});
  }
  void locks.request(WINDOW, { mode: 'shared' }, () => new Promise(() => {}));
}

/** Comes back only when that failed. */
function changeTo(newWorker: ServiceWorker | null): Promise<void> {
  return new Promise((resolve) => {
    const signal = AbortSignal.timeout(LONGEST_CHANGE_MS);
    signal.addEventListener('abort', () => resolve());
    navigator.serviceWorker.addEventListener('controllerchange', () => location.reload(), { signal });
    // None is left when another window, which began at the same moment, was faster.
    if (newWorker) newWorker.postMessage({ type: 'SKIP_WAITING' });
    else location.reload();
  });
}
