import { installPackages } from './install.mjs';
import { printWelcome } from './welcome.mjs';

installPackages();
const { createServer } = await import('vite');
const server = await createServer({ server: { port: Number(process.env.PORT) || 5173, host: process.env.HOST } });
await server.listen();
printWelcome(server.resolvedUrls?.local[0], { hasKit: true });
