/*
 * Starts the development server; packages are installed first because the later import of Vite
 * needs them.
 */
import { address } from './address.mjs';
import { installPackages } from './install.mjs';
import { printWelcome } from './welcome.mjs';

installPackages();
const { createServer } = await import('vite');
const server = await createServer({ server: address(5173) });
await server.listen();
printWelcome(server.resolvedUrls, { hasKit: true });
