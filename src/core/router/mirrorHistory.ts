import { afterFrame } from '../utils/afterFrame';
import type { AppLocation } from './AppLocation';
import type { AppRouter } from './AppRouter';

/** How many steps back may come in a row before the browser undoes them, which it does after a pause. */
const SPARE = 8;
const PAUSE_MS = 100;

/**
 * Whether an earlier start has made the entries. A reload in the middle of one keeps the number of the last entry, but
 * not those before it: only the browser's own count tells.
 */
const hasEntries = () => history.state === SPARE && (window.navigation?.currentEntry?.index ?? SPARE) >= SPARE;

/** Without what somebody was looking for, such as a plate: the browser remembers addresses for whoever comes next. */
function addressOf({ path, query: { q, plate, ...query } }: AppLocation): string {
  return [path, new URLSearchParams(query)].filter(String).join('?');
}

/**
 * Lets the browser's back button, or the phone's, drive the router.
 *
 * The browser keeps a few entries for the whole app, numbered in their state: the user stands on the last, and steps
 * back from there are answered by the router and then undone. The address bar shows the page that is open; nothing else
 * goes into history.
 */
export function mirrorHistory(router: AppRouter): { leave: () => void; stop: () => void } {
  let at = SPARE;
  let leaving = false;
  let undoing: ReturnType<typeof setTimeout> | undefined;

  const undo = (pause: number) => {
    clearTimeout(undoing);
    undoing = setTimeout(() => {
      leaving = false;
      if (at < SPARE) history.go(SPARE - at);
    }, pause);
  };
  const show = () => {
    if (router.current && !leaving) history.replaceState(at, '', addressOf(router.current));
  };

  const onPop = () => {
    const to: unknown = history.state;
    if (typeof to !== 'number' || leaving) return;
    const steps = at - to;
    at = to;
    for (let step = 0; step < steps && !leaving; step++) router.back();
    show();
    if (!leaving) undo(PAUSE_MS);
  };

  if (!hasEntries()) {
    history.replaceState(0, '');
    for (let entry = 1; entry <= SPARE; entry++) history.pushState(entry, '');
  }
  addEventListener('popstate', onPop);
  // Until the router first moves on, the address stays the one that the app was opened with: a reload finds it again.
  // The tap that opens a page does not wait for the browser, which takes a while over an address.
  const unlisten = router.stack.listen(() => afterFrame(show));

  return {
    /** Gives the step back to the browser: to the page before the app, or out of it. */
    leave() {
      leaving = true;
      history.go(-1 - at);
      // Still here when there was nothing before the app.
      undo(500);
    },
    stop() {
      leaving = true;
      clearTimeout(undoing);
      removeEventListener('popstate', onPop);
      unlisten();
    },
  };
}
