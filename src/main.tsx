import { takeNewVersion } from './platform/takeNewVersion';

// Nothing else may be imported above: what follows expects `Temporal`, which older web views lack.
await takeNewVersion().catch(() => {});
if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
// Nothing is stored yet: somebody is here for the first time, and sees what owners begin with.
if (localStorage.length === 0) void import('./features/customer_app/firstPages').catch(() => {});
const { routes, startApp } = await import('./app');
startApp(document.getElementById('app')!, routes);
