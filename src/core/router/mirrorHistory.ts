import type { AppRouter } from './AppRouter';

const BEHIND = 'behind';
const HERE = 'here';

/**
 * Lets the browser's back button, or the phone's, drive the router.
 *
 * The browser keeps two entries for the whole app: the user stands on the second, and a step back to the first is
 * answered by the router and then undone. The address bar shows the page that is open; nothing else goes into history.
 */
export function mirrorHistory(router: AppRouter): { leave: () => void; stop: () => void } {
  let leaving = false;

  const show = () => {
    const location = router.current?.location;
    if (location && history.state === HERE) history.replaceState(HERE, '', location);
  };

  const onPop = () => {
    if (history.state === HERE) {
      show();
      return;
    }
    if (history.state !== BEHIND || leaving) return;
    router.back();
    if (!leaving) history.forward();
  };

  if (history.state !== HERE) {
    history.replaceState(BEHIND, '');
    history.pushState(HERE, '');
  }
  addEventListener('popstate', onPop);
  const unlisten = router.stack.listen(show);
  show();

  return {
    /** Gives the step back to the browser: to the page before the app, or out of it. */
    leave() {
      leaving = true;
      history.back();
      // Still here when there was nothing before the app.
      setTimeout(() => {
        leaving = false;
        history.forward();
      }, 500);
    },
    stop() {
      removeEventListener('popstate', onPop);
      unlisten();
    },
  };
}
