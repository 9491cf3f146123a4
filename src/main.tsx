import { secureStore } from './platform/secureStore';
import { takeNewVersion } from './platform/takeNewVersion';

// Nothing else may be imported above: what follows expects `Temporal`, which older web views lack.

// To open the store and to look for a new version takes a slow phone a while: the app's code comes meanwhile.
secureStore.open();
// A browser may keep a page that somebody leaves, but not the code that was on its way, nor its locks, and nobody tells it
// who has signed out meanwhile. Whoever goes back to it finds what he has entered, as after any reload.
addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
void start();

/** No `await` stands outside of it: if the page loads anew meanwhile, an iPhone shows nothing from then on. */
async function start(): Promise<void> {
  if (!('Temporal' in globalThis)) await import('./platform/olderPhones');
  const app = import('./app');
  await takeNewVersion().catch(() => {});
  fetchFirstPages().catch(() => {});
  const { routes, startApp } = await app;
  startApp(document.getElementById('app')!, routes);
}

/** Who has nothing stored yet is here for the first time, and mostly sees what vehicle owners begin with. */
async function fetchFirstPages(): Promise<void> {
  if (localStorage.length > 0 || !/^\/(m\b|$)/.test(location.pathname)) return;
  await import('./features/customer_app/firstPages');
}
