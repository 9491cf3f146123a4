/*
 * Runs PlateStillReader on a blank picture of 1000 by 500 with a scripted text reader, to check
 * when a second look happens and how its plates are merged and placed. Cropping and enlarging are
 * not replaced, so the size of the picture in the second look shows which part was cut out and how
 * far it was enlarged.
 */
import { expect, test } from 'vitest';
import type { OcrLine } from '~/core/reading/OcrLine';
import type { Rect } from '~/core/utils/Rect';
import type { MlkitLiveTextReader } from './MlkitLiveTextReader';
import { PlateStillReader, StillReading } from './PlateStillReader';

const near = { left: 100, top: 100, right: 300, bottom: 140 };
const far = { left: 700, top: 400, right: 800, bottom: 420 };
const line = (text: string, box: Rect = near): OcrLine => ({ text, box });
/**
 * The box `far` in parts of the picture: 700 / 1000, 400 / 500 and so on.
 */
const onFar = { left: 0.7, top: 0.8, right: 0.8, bottom: 0.84 };

function picture(): Promise<Blob> {
  const canvas = new OffscreenCanvas(1000, 500);
  // The context isn't drawn on, but some browsers refuse to convert a canvas that has none.
  canvas.getContext('2d');
  return canvas.convertToBlob({ type: 'image/jpeg' });
}

/** Reads a picture that shows `first`; a second look at a part of it shows `second`, or fails. */
async function readStill(first: OcrLine[], second?: OcrLine[], hint?: Rect) {
  const looks: string[] = [];
  const reader = {
    async readFile(part: Blob) {
      const { width, height } = await createImageBitmap(part);
      looks.push(`${width}x${height}`);
      if (looks.length === 1) return first;
      if (!second) throw new Error('The text reader failed');
      return second;
    },
  };
  const still = await new PlateStillReader(reader as unknown as MlkitLiveTextReader).read(await picture(), false, {
    hint,
  });
  // The first look is at the whole picture, so only later ones are worth comparing.
  return { still, looks: looks.slice(1) };
}

async function read(...shown: Parameters<typeof readStill>) {
  const { still, looks } = await readStill(...shown);
  const plates = StillReading.findings(still).map(({ reading }) => reading.plate);
  return { plates, looks, primary: still.primary?.reading.plate };
}

test('a plate beyond doubt is not looked at twice', async () => {
  const certain = { plates: ['34ABC123'], looks: [], primary: '34ABC123' };
  expect(await read([line('34 ABC 123')])).toEqual(certain);
  // With a single clean plate, the hint has no other plate to point to.
  expect(await read([line('34 ABC 123')], undefined, onFar)).toEqual(certain);
});

test('a doubtful plate is enlarged and read again; the better reading comes first', async () => {
  // The 8 in A8C had to be read as a B, which makes the first reading doubtful. Its box of 200 by
  // 40 is cropped to 300 by 88 and doubled. `primary` still names the plain reading that was
  // enlarged.
  const both = { plates: ['34ABC128', '34ABC123'], looks: ['600x176'], primary: '34ABC123' };
  expect(await read([line('34 A8C 123')], [line('34 ABC 128')])).toEqual(both);
  // The second look throws here, and the plain reading survives it.
  expect(await read([line('34 A8C 123')])).toEqual({ ...both, plates: ['34ABC123'] });
});

test('a hint leads to the plate it points to, or to where none was seen', async () => {
  const two = [line('34 ABC 123'), line('06 ZK 4587', far)];
  // The first plate is clean, yet the hint's centre lies on `far`, whose crop of 150 by 44 is
  // doubled.
  expect(await read(two, [line('06 ZK 4587')], onFar)).toMatchObject({ looks: ['300x88'], primary: '06ZK4587' });
  // `primary` is undefined because the second look followed the hint and not a plate already
  // found.
  expect(await read([], [line('34 ABC 123')], onFar)).toMatchObject({ plates: ['34ABC123'], primary: undefined });
  expect(await read([])).toEqual({ plates: [], looks: [], primary: undefined });
});

test('a plate that only shows enlarged is found where it stands on the whole picture', async () => {
  const inPart = { left: 60, top: 40, right: 260, bottom: 80 };
  const { still, looks } = await readStill([], [line('34 ABC 123', inPart)], onFar);
  // Twice as large, the part that begins 555 pixels from the left and 300 from the top.
  expect(looks).toEqual(['780x400']);
  // Edges are halved and moved by the start of the part: 555 + 60 / 2 = 585, and 300 + 40 / 2 =
  // 320.
  expect(StillReading.findings(still)[0]?.box).toEqual({ left: 585, top: 320, right: 685, bottom: 340 });
});
