import { installChromium, installPackages, run } from './install.mjs';

installPackages();
const CHROMIUM = await installChromium();
run('npx tsc --noEmit');
run('npx biome check');
run('npx vitest run', { CHROMIUM });
run('npx vite build --logLevel warn');
run('node scripts/smoke.mjs', { CHROMIUM });
