import { installChromium, installPackages, run } from './install.mjs';

installPackages();
const { bench } = await import('../bench/index.mjs');

/** What benchmarks in a browser need: the browser, the built app, and the page that some of them open. */
async function prepare() {
  const executablePath = await installChromium();
  run('npx vite build --logLevel warn');
  run(
    'npx vite build bench --config vite.config.ts --base /bench/ --outDir ../dist/bench --emptyOutDir --logLevel warn',
  );
  return executablePath;
}

await bench({ prepare, wanted: process.argv.slice(2) });
