import type { AppLocation } from './AppLocation';
import type { AppRouter } from './AppRouter';
import { isCustomerPath } from './isCustomerPath';

/** How many steps back may come in a row before they are undone, which happens after a pause. */
const SPARE = 8;
const PAUSE_MS = 100;

/**
 * Without what a workshop was looking for, such as a plate: the browser remembers addresses for whoever comes next.
 * Vehicle owners look for a trade, and find nothing after a reload without its name.
 */
function addressOf({ path, query: { q, plate, ...others } }: AppLocation): string {
  const query = q !== undefined && isCustomerPath(path) ? { q, ...others } : others;
  return [path, new URLSearchParams(query)].filter(String).join('?');
}

/** On the way to another entry, which takes the browser a while. */
let isMoving = false;

function moveBy(steps: number): void {
  const onArrival = () => {
    isMoving = false;
    // Chromium gives the window the title that the entry had when it was left.
    const { title } = document;
    document.title = '';
    document.title = title;
  };
  isMoving = true;
  addEventListener('popstate', onArrival, { once: true, capture: true });
  history.go(steps);
}

/**
 * Lets the browser's back button, or the phone's, drive the router.
 *
 * The browser keeps a few entries for the whole app, numbered in their state. As long as "back" does something in the
 * app, the user stands on the last: the router answers the steps back from there, which are then undone. Otherwise the
 * user stands on the first, and the browser itself goes back to the page before the app, or ends it. The address bar
 * shows the page that is open; nothing else goes into history.
 */
export function mirrorHistory(router: AppRouter): () => void {
  let at = 0;
  let hasEntries = false;
  let waiting: ReturnType<typeof setTimeout> | undefined;

  /** After a reload they are still there. Those after the first may have made room for those of another page. */
  const findEntries = () => {
    at = typeof history.state === 'number' ? history.state : 0;
    hasEntries = at > 0;
  };
  /** The back button passes over entries that come without a tap: before the first one, it leaves the app. */
  const makeEntries = () => {
    if (!navigator.userActivation.isActive) return;
    history.replaceState(0, '');
    while (at < SPARE) history.pushState(++at, '');
    hasEntries = true;
  };
  const move = () => {
    const to = router.goesBack.state ? SPARE : 0;
    if (isMoving || to === at) return;
    if (hasEntries) moveBy(to - at);
    else makeEntries();
  };
  const settle = () => {
    move();
    if (!isMoving && router.current) history.replaceState(at, '', addressOf(router.current));
  };
  // The tap that opens a page does not wait for the browser, which takes a while over an entry.
  const settleSoon = () => {
    clearTimeout(waiting);
    waiting = setTimeout(settle, PAUSE_MS);
  };

  const onTap = () => {
    if (!hasEntries && router.goesBack.state) settleSoon();
  };
  /** Who came to the field by the keyboard has tapped nothing. */
  const onInput = () => {
    if (!hasEntries) move();
  };
  const onPop = () => {
    const to: unknown = history.state;
    if (typeof to !== 'number') return findEntries();
    // Nobody steps back as far as the first one.
    const steps = to > 0 ? at - to : 0;
    at = to;
    for (let step = 0; step < steps; step++) router.back();
    settleSoon();
  };

  findEntries();
  const listening = new AbortController();
  const { signal } = listening;
  addEventListener('click', onTap, { signal, capture: true });
  addEventListener('input', onInput, { signal, capture: true });
  addEventListener('popstate', onPop, { signal });
  // Until the router first moves on, the address stays the one that the app was opened with: a reload finds it again.
  const unlisten = [
    router.stack.listen(settleSoon),
    router.goesBack.listen((goesBack) => (goesBack && hasEntries ? move() : settleSoon())),
  ];
  return () => {
    listening.abort();
    clearTimeout(waiting);
    for (const stop of unlisten) stop();
  };
}
