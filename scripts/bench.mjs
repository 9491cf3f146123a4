import { installChromium, installPackages, run } from './install.mjs';

installPackages();
const executablePath = await installChromium();
run('npx vite build --logLevel warn');
run('npx vite build bench --config vite.config.ts --base /bench/ --outDir ../dist/bench --emptyOutDir --logLevel warn');
const { bench } = await import('../bench/index.mjs');
await bench({ executablePath, wanted: process.argv.slice(2) });
