import { takeNewVersion } from './platform/takeNewVersion';

// Nothing else may be imported above: what follows expects `Temporal`, which older web views lack.
await takeNewVersion().catch(() => {});
if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
const { routes, startApp } = await import('./app');
startApp(document.getElementById('app')!, routes);
