import { installChromium, installPackages, run } from './install.mjs';

installPackages();
const CHROMIUM = await installChromium();
run('npx tsc --noEmit');
run('npx biome check');
const wanted = process.argv.slice(2);
run(['npx vitest run', ...wanted].join(' '), { CHROMIUM });
// Who asks for a few tests is at work on them.
if (wanted.length === 0) {
  run('npx vite build --logLevel warn');
  run('node scripts/smoke.mjs', { CHROMIUM });
}
