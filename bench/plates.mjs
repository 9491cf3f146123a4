/*
 * Measures how well and how fast plates are read from a folder of labelled photographs. The rows
 * of truth.tsv become photo objects, each goes through the page's file chooser in turn and gains
 * the `read` and `time` that the page returns, and the report is drawn from those same objects.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { median, ms } from './figures.mjs';

/** What the folder's truth.tsv says of its photographs. */
export function photosIn(folder) {
  const lines = readFileSync(join(folder, 'truth.tsv'), 'utf8').trim().split('\n');
  // Columns after the third are dropped. A row with `DE`, or with no country, counts as foreign.
  return lines.map((line) => {
    const [file, plate, country] = line.split('\t');
    return { file, plate, foreign: country !== 'TR' };
  });
}

/**
 * Reads photographs as if they were picked from the gallery. The folder's truth.tsv names them: file, plate without
 * blanks, country, and whatever else is worth a note.
 */
export async function plates({ open, say, detail: folder }) {
  if (!folder) {
    say('plates read from photographs', 'name a folder: npm run bench -- plates FOLDER');
    return;
  }
  const { page } = await open('bench/index.html', { slowdown: 1 });
  await page.evaluate(() => window.plates.warmUp());

  const photos = photosIn(folder);
  for (const photo of photos) {
    // Listening starts before the scan, which is awaited last because it needs the file chosen
    // here to finish.
    const chooser = page.waitForEvent('filechooser');
    const scan = page.evaluate(() => window.plates.scan());
    await (await chooser).setFiles(join(folder, photo.file));
    Object.assign(photo, await scan);
  }

  for (const foreign of [false, true]) {
    const group = photos.filter((photo) => photo.foreign === foreign);
    if (group.length === 0) continue;
    // `read` begins with the plate taken for the right one, so 7 right and 2 more among the
    // candidates give "7, 9 of 10".
    const right = group.filter(({ plate, read }) => read[0] === plate).length;
    const offered = group.filter(({ plate, read }) => read.includes(plate)).length;
    const times = group.map(({ time }) => time);
    const kind = foreign ? 'foreign' : 'Turkish';
    say(`${kind} plates read right, or among those offered`, `${right}, ${offered} of ${group.length}`);
    say(`${kind} plates, median and slowest photo, not slowed down`, `${ms(median(times))}, ${ms(Math.max(...times))}`);
  }
  for (const { file, plate, read } of photos) {
    if (read[0] !== plate) say(`  ${file} shows ${plate}`, read.join(', ') || 'nothing read');
  }
}
