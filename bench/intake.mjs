/*
 * Runs a folder of photographs through the page's intake and reports memory, time per photo and
 * wrongly read plates, judged by the plate `photosIn` gives for each file. The page gets the files
 * first, then one call looks at them all while a timer here samples memory. Results come back in
 * the order of the photos, so an index joins each to its file.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { median, ms } from './figures.mjs';
import { photosIn } from './plates.mjs';
import { openUnwatched } from './unwatchedPage.mjs';

const SAMPLE_MS = 50;

/** Has a folder of photographs, as for `plates`, looked at as "Kabul modu" does. */
export async function intake({ origin, browser, say, detail: folder }) {
  if (!folder) {
    say('photographs of an intake', 'name a folder: npm run bench -- intake FOLDER');
    return;
  }
  const photos = photosIn(folder);
  const page = await openUnwatched(browser, `${origin}bench/index.html`, 'intake');
  await page.hand(
    'photos',
    photos.map(({ file }) => resolve(folder, file)),
  );

  const memory = await watchMemory(browser);
  const seen = await page.evaluate('intake.lookAt([...photos.files])');
  say('memory of the page while photos are looked at, at most', memory.stop());
  const times = seen.map(({ time }) => time);
  say('median and slowest photo, not slowed down', `${ms(median(times))}, ${ms(Math.max(...times))}`);

  const taken = photos.map((photo, i) => ({ ...photo, taken: seen[i].plate })).filter(({ taken }) => taken);
  const wrong = taken.filter(({ plate, taken }) => taken !== plate);
  say('plates taken for sure, and wrong ones', `${taken.length}, ${wrong.length} of ${photos.length}`);
  for (const { file, plate, taken } of wrong) say(`  ${file} shows ${plate}`, taken);
}

/** Of the largest page, with its workers and its part of what processes share. Only Linux tells. */
async function watchMemory(browser) {
  const devTools = await browser.newBrowserCDPSession();
  const { processInfo } = await devTools.send('SystemInfo.getProcessInfo');
  // Listed once, so the page must be open before this runs; a renderer started later is not
  // sampled.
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

/**
 * 2,048 kB of Pss gives 2 MB. Where the file can't be read or has no such line, it gives 0, and if
 * no sample exceeds 0, `stop` says that the figure is not known.
 */
function megabytesOf(process) {
  try {
    return Number(/^Pss:\s+(\d+) kB/m.exec(readFileSync(`/proc/${process}/smaps_rollup`, 'utf8'))[1]) / 1024;
  } catch {
    return 0;
  }
}
