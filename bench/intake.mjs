import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { median, ms } from './figures.mjs';
import { photosIn } from './plates.mjs';

const SAMPLE_MS = 50;

/** Has a folder of photographs, as for `plates`, looked at as "Kabul modu" does. */
export async function intake({ open, say, detail: folder }) {
  if (!folder) {
    say('photographs of an intake', 'name a folder: npm run bench -- intake FOLDER');
    return;
  }
  const photos = photosIn(folder);
  const { page } = await open('bench/index.html', { slowdown: 1 });
  const input = await page.evaluateHandle(() => Object.assign(document.createElement('input'), { type: 'file' }));
  await input.evaluate((element) => element.toggleAttribute('multiple', true));
  await input.setInputFiles(photos.map(({ file }) => join(folder, file)));

  const memory = await watchMemory(page);
  const seen = await input.evaluate(({ files }) => window.intake.lookAt([...files]));
  say('memory of the page while photos are looked at, at most', memory.stop());
  const times = seen.map(({ time }) => time);
  say('median and slowest photo, not slowed down', `${ms(median(times))}, ${ms(Math.max(...times))}`);

  const taken = photos.map((photo, i) => ({ ...photo, taken: seen[i].plate })).filter(({ taken }) => taken);
  const wrong = taken.filter(({ plate, taken }) => taken !== plate);
  say('plates taken for sure, and wrong ones', `${taken.length}, ${wrong.length} of ${photos.length}`);
  for (const { file, plate, taken } of wrong) say(`  ${file} shows ${plate}`, taken);
}

/** Of the largest page, with its workers and its part of what processes share. Only Linux tells. */
async function watchMemory(page) {
  const devTools = await page.context().browser().newBrowserCDPSession();
  const { processInfo } = await devTools.send('SystemInfo.getProcessInfo');
  const pages = processInfo.filter(({ type }) => type === 'renderer');
  let most = 0;
  const timer = setInterval(() => {
    for (const { id } of pages) most = Math.max(most, megabytesOf(id));
  }, SAMPLE_MS);
  return {
    stop() {
      clearInterval(timer);
      return most > 0 ? `${Math.round(most)} MB` : 'not known here';
    },
  };
}

function megabytesOf(process) {
  try {
    return Number(/^Pss:\s+(\d+) kB/m.exec(readFileSync(`/proc/${process}/smaps_rollup`, 'utf8'))[1]) / 1024;
  } catch {
    return 0;
  }
}
