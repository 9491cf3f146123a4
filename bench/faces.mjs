import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { median, ms } from './figures.mjs';

/** Of a face: as much has to lie under a patch for nobody to be recognised. */
const HIDDEN = 0.75;

/**
 * Looks for faces as if the photographs were to leave the phone, first upright and then laid on their side. The
 * folder's truth.tsv names them: file, the faces as "left,top,right,bottom", and those that count neither way.
 */
export async function faces({ open, say, detail: folder }) {
  if (!folder) {
    say('faces covered on photographs', 'name a folder: npm run bench -- faces FOLDER');
    return;
  }
  const { page } = await open('bench/index.html', { slowdown: 1 });
  const find = async (file, isUpright) => {
    const chooser = page.waitForEvent('filechooser');
    const found = page.evaluate((isUpright) => window.faces.find(isUpright), isUpright);
    await (await chooser).setFiles(join(folder, file));
    return found;
  };

  const lines = readFileSync(join(folder, 'truth.tsv'), 'utf8').trimEnd().split('\n');
  const photos = lines.map((line) => {
    const [file, shown, unclear] = line.split('\t');
    return { file, shown: boxesIn(shown), unclear: boxesIn(unclear) };
  });
  // The first one also waits for the detector.
  if (photos[0]) await find(photos[0].file, true);
  for (const isUpright of [true, false]) {
    say(isUpright ? 'upright photos' : 'the same on their side, without a note of that', photos.length);
    for (const photo of photos) {
      const { boxes, time } = await find(photo.file, isUpright);
      photo.time = time;
      photo.bare = photo.shown.filter((face) => !boxes.some((patch) => hides(patch, face)));
      photo.wrong = boxes.filter((patch) => ![...photo.shown, ...photo.unclear].some((face) => isOn(patch, face)));
    }
    sayAll(photos, say);
  }
}

function sayAll(photos, say) {
  const total = (list) => photos.reduce((sum, photo) => sum + photo[list].length, 0);
  const times = photos.map(({ time }) => time);
  say('  faces covered', `${total('shown') - total('bare')} of ${total('shown')}`);
  say('  false patches', total('wrong'));
  say('  median and slowest photo, not slowed down', `${ms(median(times))}, ${ms(Math.max(...times))}`);
  for (const { file, bare, wrong } of photos) {
    if (bare.length > 0) say(`  ${file} leaves bare`, textOf(bare));
    if (wrong.length > 0) say(`  ${file} has a false patch at`, textOf(wrong));
  }
}

const boxesIn = (text = '') =>
  text
    .split(' ')
    .filter(Boolean)
    .map((box) => {
      const [left, top, right, bottom] = box.split(',').map(Number);
      return { left, top, right, bottom };
    });

const textOf = (boxes) =>
  boxes.map(({ left, top, right, bottom }) => [left, top, right, bottom].map(Math.round).join()).join(' ');

function hides(patch, face) {
  const width = Math.min(patch.right, face.right) - Math.max(patch.left, face.left);
  const height = Math.min(patch.bottom, face.bottom) - Math.max(patch.top, face.top);
  const area = (face.right - face.left) * (face.bottom - face.top);
  return width > 0 && height > 0 && width * height >= HIDDEN * area;
}

/** Whether the middle of the patch lies on the face. */
function isOn(patch, face) {
  const [x, y] = [(patch.left + patch.right) / 2, (patch.top + patch.bottom) / 2];
  return x > face.left && x < face.right && y > face.top && y < face.bottom;
}
