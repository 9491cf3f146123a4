import { installPackages, run } from './install.mjs';

installPackages();
run('npx vite build --logLevel warn');
const { preview } = await import('vite');
const server = await preview({ preview: { port: Number(process.env.PORT) || 4173, host: process.env.HOST } });
const { printWelcome } = await import('./welcome.mjs');
printWelcome(server.resolvedUrls?.local[0]);
