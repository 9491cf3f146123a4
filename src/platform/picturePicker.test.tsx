import { afterEach, expect, test, vi } from 'vitest';
import { userChooses } from '~/testing/userChooses';
import { readLocalFile } from './localFile';
import { pickPictures } from './pickPictures';
import { browserPicturePicker } from './picturePicker';

/** The note of a camera that was held upright: turn the picture a quarter clockwise. */
const HELD_UPRIGHT = [
  ...[0xff, 0xe1, 0, 34, ...new TextEncoder().encode('Exif\0\0MM'), 0, 42, 0, 0, 0, 8],
  ...[0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0],
];

const PLACE = 'GPSLatitude="41,0.49N"';
const placeNote = (marker: number) => [0xff, marker, 0, PLACE.length + 2, ...new TextEncoder().encode(PLACE)];

/** Red on the left, blue on the right. */
async function photo(width: number, height: number, note: readonly number[] = []): Promise<File> {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d')!;
  context.fillStyle = 'red';
  context.fillRect(0, 0, width / 2, height);
  context.fillStyle = 'blue';
  context.fillRect(width / 2, 0, width / 2, height);
  const jpeg = new Uint8Array(await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer());
  return new File([jpeg.slice(0, 2), new Uint8Array(note), jpeg.slice(2)], 'IMG_1.jpg', { type: 'image/jpeg' });
}

async function pick(maxWidth: number) {
  const address = await browserPicturePicker.pick('gallery', { quality: 90, maxWidth });
  return address ? readLocalFile(address) : undefined;
}

afterEach(() => vi.restoreAllMocks());

test('a large photo is turned and made smaller, and loses the notes of its camera', async () => {
  userChooses(await photo(400, 200, HELD_UPRIGHT));
  const copy = await pick(100);
  if (!copy) throw new Error('Nothing was picked');
  expect(await copy.text()).not.toContain('Exif');

  const context = new OffscreenCanvas(100, 200).getContext('2d')!;
  const picture = await createImageBitmap(copy);
  context.drawImage(picture, 0, 0);
  const [red = 0, , blue = 0] = context.getImageData(50, 20, 1, 1).data;
  expect([picture.width, picture.height, red > blue]).toEqual([100, 200, true]);
});

test('a small photo stays as it is, and going back gives none', async () => {
  const small = await photo(100, 50);
  userChooses(small);
  expect((await pick(100))?.size).toBe(small.size);
  userChooses();
  expect(await pick(100)).toBeUndefined();
  expect(document.querySelector('input')).toBeNull();
});

test.each([
  ['the note of a program', async () => [await photo(100, 50, placeNote(0xe1))]],
  ['the note of an archive', async () => [await photo(100, 50, placeNote(0xed))]],
  ['a note with bytes to fill up before it', async () => [await photo(100, 50, [0xff, ...placeNote(0xe1)])]],
  ['the film behind it', async () => [await photo(100, 50), PLACE]],
])('a small photo does not say where it was taken, not even by %s', async (_, parts) => {
  userChooses(new File(await parts(), 'IMG_1.jpg', { type: 'image/jpeg' }));
  const copy = await pick(100);
  if (!copy) throw new Error('Nothing was picked');
  expect(await copy.text()).not.toContain(PLACE);
  const { width, height } = await createImageBitmap(copy);
  expect([width, height]).toEqual([100, 50]);
});

test.each([
  ['who goes back without the phone telling it has left the picker with the next touch', true, 0],
  ['a second tap while the picker is still being opened loses nothing that is chosen then', false, 1],
])('%s', async (_, covered, chosen) => {
  let input: HTMLInputElement | undefined;
  vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementation(function (this: HTMLInputElement) {
    input = this;
  });
  const small = await photo(100, 50);
  vi.useFakeTimers();
  const picking = browserPicturePicker.choose('several', { quality: 90, maxWidth: 100 });
  if (covered) window.dispatchEvent(new Event('blur'));
  document.body.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  const files = new DataTransfer();
  files.items.add(small);
  input!.files = files.files;
  input!.dispatchEvent(new Event('change'));
  expect(await picking).toHaveLength(chosen);
});

test('several are chosen at once, and what is no picture is told', async () => {
  const noPicture = new File(['no picture'], 'IMG_2.jpg', { type: 'image/jpeg' });
  userChooses(await photo(400, 200), noPicture, await photo(100, 50));
  const pickAtMost = (room: number) => pickPictures('gallery', { quality: 90, maxWidth: 100 }, room);
  const { pictures, ...others } = await pickAtMost(3);
  expect(others).toEqual({ unreadable: 1, leftOut: 0 });
  const copies = await Promise.all(pictures.map(readLocalFile));
  const widths = await Promise.all(copies.map(async (copy) => (await createImageBitmap(copy)).width));
  expect(widths).toEqual([100, 100]);
  // A file that can't be read takes no other one's room.
  expect(await pickAtMost(1)).toMatchObject({ unreadable: 0, leftOut: 2 });
  expect(await pickAtMost(2)).toMatchObject({ unreadable: 1, leftOut: 0 });
  userChooses(noPicture);
  await expect(pick(100)).rejects.toThrow('Bu dosya fotoğraf olarak açılamadı.');
});
