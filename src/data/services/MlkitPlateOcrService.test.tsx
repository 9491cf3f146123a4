/*
 * Runs the plate scanner, the region finder and the bare text recogniser against pictures drawn on
 * a canvas, with the platform's real recogniser. `draw` makes the pictures, and `scan` sends one
 * through a temporary file and the service, as if the user had picked it. The models are warmed up
 * before the first test.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { MlkitPlateOcrService } from './MlkitPlateOcrService';
import { MlkitPlateRegionFinder } from './MlkitPlateRegionFinder';

/**
 * Without `text` no plate is drawn at all, only what is `around`.
 */
interface Drawing {
  readonly text?: string;
  /** Of the characters, in pixels. */
  readonly size?: number;
  /** In degrees. */
  readonly tilt?: number;
  /** What else is written around the plate. */
  readonly around?: readonly string[];
  /** Of the whole picture, in pixels. */
  readonly height?: number;
}

/** A car's rear: grey, with a white plate in the middle. */
function draw({ text, size = 60, tilt = 0, around = [], height = 700 }: Drawing): Promise<Blob> {
  const canvas = new OffscreenCanvas(1000, height);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#667';
  context.fillRect(0, 0, 1000, height);
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  // The origin moves to the centre before the turn, so that the plate turns about its own middle
  // and stays in the picture.
  context.translate(500, height / 2);
  context.rotate((tilt * Math.PI) / 180);
  context.font = `bold ${size}px sans-serif`;
  if (text) {
    context.fillStyle = 'white';
    // The plate grows with its characters: at size 60 it is 408 pixels wide and 90 high.
    context.fillRect(-size * 3.4, -size * 0.75, size * 6.8, size * 1.5);
    context.fillStyle = 'black';
    context.fillText(text, 0, 0);
  }
  context.fillStyle = 'black';
  context.font = `${size * 0.4}px sans-serif`;
  // The lines go below the centre and tilt with the plate: at size 60, the first is 72 pixels down
  // and the second 132.
  for (const [i, line] of around.entries()) context.fillText(line, 0, size * (i + 1.2));
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}

/** Scans a picture that was picked, and tells whether the app's copy of it is still there afterwards. */
async function scan(picture: Blob) {
  const address = await platform.temporaryFiles.write(picture);
  // A rejected scan becomes 'failed', so that the copy can still be checked afterwards. A scan
  // that finds no plate gives undefined.
  const outcome = await new MlkitPlateOcrService({ pick: async () => address }).scanGallery('car').then(
    ({ result }) => result && PlateScanResult.normalized(result),
    () => 'failed',
  );
  // The copy counts as gone when reading its address fails.
  const kept = await readLocalFile(address).then(
    () => true,
    () => false,
  );
  return { outcome, kept };
}

// Held open, so that the models are loaded once.
const recognizer = platform.openTextRecognizer('plates');
// Loading the models gets a minute, so that it does not use up the time of the first test.
beforeAll(() => recognizer.warmUp(), 60_000);
afterAll(() => recognizer.close());

// Size 17 makes a plate of about 116 by 26 pixels, and a height of 90 leaves no grey above or
// below the plate.
test.each<[string, Drawing, string | undefined]>([
  ['a plate', { text: '34 ABC 123' }, '34ABC123'],
  ['one held askew', { text: '06 ZK 4587', tilt: 14 }, '06ZK4587'],
  ['one far away', { text: '35 HT 902', size: 17 }, '35HT902'],
  [
    'one above the name and number of a dealer',
    { text: '16 BFR 48', around: ['Yıldız Oto', '0224 555 12 34'] },
    '16BFR48',
  ],
  ['one whose only letter looks like a digit', { text: '06 O 1234' }, '06O1234'],
  ['a short foreign one above other letters and digits', { text: 'F WE 50', around: ['SW 722'] }, 'FWE50'],
  ['one on a low strip of a picture', { text: '34 ABC 123', height: 90 }, '34ABC123'],
  ['no plate', { around: ['Yıldız Oto'] }, undefined],
])('%s is read from a picture, whose copy goes', async (_, drawing, plate) => {
  expect(await scan(await draw(drawing))).toEqual({ outcome: plate, kept: false });
});

// A failed scan must remove its copy too, and must not spoil the recogniser for the scan after it.
test('what is no picture fails, and the next one is read', async () => {
  expect(await scan(new Blob(['no picture'], { type: 'image/jpeg' }))).toEqual({ outcome: 'failed', kept: false });
  expect(await scan(await draw({ text: '34 ABC 123' }))).toMatchObject({ outcome: '34ABC123' });
});

// The two ways of scanning report this differently: the gallery says it was cancelled, the camera
// gives undefined.
test('nothing is read when no picture is chosen', async () => {
  const service = new MlkitPlateOcrService({ pick: async () => undefined });
  expect(await service.scanGallery('car')).toEqual({ cancelled: true });
  expect(await service.scanPhoto('car')).toBeUndefined();
});

// A region is given in fractions of the picture, not in pixels.
test('plates are found where they are, to be covered', async () => {
  const regions = await MlkitPlateRegionFinder.find(await draw({ text: '34 ABC 123', around: ['Yıldız Oto'] }));
  expect(regions).toHaveLength(1);
  const [left, top, right, bottom] = regions[0]!;
  // The text is 320 pixels wide and 45 high.
  expect([left < 0.34, right > 0.66, top < 0.47, bottom > 0.53]).toEqual([true, true, true, true]);
  // The box must not spread far either: the dealer's name is centred 422 pixels down, at 0.603 of
  // the height, so a box that reaches its middle fails.
  expect([left > 0.25, right < 0.75, top > 0.4, bottom < 0.6]).toEqual([true, true, true, true]);
  expect(await MlkitPlateRegionFinder.find(new Blob(['no picture']))).toEqual([]);
});

test('words and numbers come out as they are written', async () => {
  const everything = platform.openTextRecognizer('everything');
  const lines = await everything.read(await draw({ size: 100, around: ['KM 123.456', '12:45', 'Service'] }));
  everything.close();
  // Sorted, because the order of the lines is not what is tested.
  expect(lines.map(({ text }) => text).sort()).toEqual(['12:45', 'KM 123.456', 'Service']);
});

// The text of such a line is empty but its box is kept, here in pixels of the picture.
test('a line that stands on its side is found all the same, so that it can be covered', async () => {
  const everything = platform.openTextRecognizer('everything');
  const [line, ...others] = await everything.read(await draw({ text: '34 ABC 123', tilt: 90 }));
  everything.close();
  expect([line?.text, others]).toEqual(['', []]);
  const { left, top, right, bottom } = line!.box;
  // The text is 45 pixels wide and 320 high.
  expect([left < 480, right > 520, top < 200, bottom > 500]).toEqual([true, true, true, true]);
});

// The two dial numbers start 128 pixels apart and 9 pixels off in height, close enough to be taken
// for one word.
test('small print is found on a large photograph, and the numbers of a dial stay apart', async () => {
  const canvas = new OffscreenCanvas(4000, 2250);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#223';
  context.fillRect(0, 0, 4000, 2250);
  context.fillStyle = 'white';
  context.font = '28px sans-serif';
  // So wide that the numbers stay apart as older browsers draw them, too.
  context.wordSpacing = '2px';
  context.fillText('Servis 0212 555 12 34', 2500, 1800);
  context.font = '54px sans-serif';
  context.fillText('100', 1000, 500);
  context.fillText('120', 1128, 509);
  const everything = platform.openTextRecognizer('everything');
  const lines = await everything.read(await canvas.convertToBlob({ type: 'image/jpeg' }));
  everything.close();
  // Split at spaces, so that it does not matter how the words are grouped into lines; numbers run
  // together, such as '100120', would still fail.
  const words = lines.flatMap(({ text }) => text.split(' '));
  expect(words.sort()).toEqual(['0212', '100', '12', '120', '34', '555', 'Servis']);
});
