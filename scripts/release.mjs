import { readFileSync, renameSync, writeFileSync } from 'node:fs';

/** Uploads half a release: its first script is still missing, and the host sends the page in its place. */
export function uploadHalf() {
  const [script] = /assets\/index-[^"]+/.exec(readFileSync('dist/index.html', 'utf8'));
  const next = script.replace('.js', '-.js');
  for (const file of ['dist/index.html', 'dist/sw.js']) {
    const text = readFileSync(file, 'utf8').replace(script, next);
    writeFileSync(file, text.replace(/"\w+"(?=,"url":"index.html")/, `"${Date.now()}"`));
  }
  return { former: script, uploadRest: () => renameSync(`dist/${script}`, `dist/${next}`) };
}

// These run in the page.
export const lookForNewVersion = async () => void (await (await navigator.serviceWorker.getRegistration()).update());
export const hasGone = async (file) => (await caches.match(`/${file}`)) === undefined;
export const newVersionWaits = async () => (await navigator.serviceWorker.getRegistration()).waiting !== null;
