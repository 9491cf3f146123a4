import { address } from './address.mjs';
import { installPackages, run } from './install.mjs';

installPackages();
run('npx vite build --logLevel warn');
const { preview } = await import('vite');
const server = await preview({ preview: address(4173) });
const { printWelcome } = await import('./welcome.mjs');
printWelcome(server.resolvedUrls);
