/*
 * Installs packages and Chromium, builds the app, then has `pictures` run with that browser.
 */
import { installChromium, installPackages, run } from './install.mjs';

installPackages();
const { pictures } = await import('../bench/pictures.mjs');
const executablePath = await installChromium();
run('npx vite build --logLevel warn');
await pictures(executablePath);
