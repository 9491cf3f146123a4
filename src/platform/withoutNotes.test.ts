import { afterEach, expect, test, vi } from 'vitest';
import { withoutNotes } from './withoutNotes';

const PLACE = '+41.0082+028.9784/';

function bytes(...parts: (string | Uint8Array)[]) {
  return new Uint8Array(
    Buffer.concat(parts.map((part) => (typeof part === 'string' ? Buffer.from(part, 'latin1') : part))),
  );
}

/** Part of a film; `size` is what it says of its own length. */
function box(type: string, content: string | Uint8Array, size?: number): Uint8Array {
  const head = new DataView(new ArrayBuffer(4));
  head.setUint32(0, size ?? 8 + content.length);
  return bytes(new Uint8Array(head.buffer), type, content);
}

function longBox(type: string, content: Uint8Array): Uint8Array {
  const size = new DataView(new ArrayBuffer(8));
  size.setBigUint64(0, BigInt(16 + content.length));
  return box(type, bytes(new Uint8Array(size.buffer), content), 1);
}

const fileOf = (...parts: Uint8Array[]) => new File([bytes(...parts)], 'VID_1.mp4', { type: 'video/mp4' });

const start = box('ftyp', 'isom');
const header = box('mvhd', 'how long');

/** `pieces` are where the file has them. */
function trackOf(kind: string, ...pieces: number[]): Uint8Array {
  const table = new DataView(new ArrayBuffer(8 + 4 * pieces.length));
  for (const [i, place] of [pieces.length, ...pieces].entries()) table.setUint32(4 + 4 * i, place);
  const places = box('minf', box('stbl', box('stco', new Uint8Array(table.buffer))));
  const handler = box('hdlr', bytes(new Uint8Array(8), kind, new Uint8Array(13)));
  return box('trak', bytes(box('tkhd', 'which side is up'), box('mdia', bytes(handler, places))));
}

const track = trackOf('vide', 20);
const pictures = box('mdat', 'pictures and sound '.repeat(1_000));
const whole = box('moov', bytes(header, track));

const place = box('©xyz', PLACE);
const keys = bytes(box('keys', 'mdtacom.apple.quicktime.location.ISO6709'), box('ilst', PLACE));

afterEach(() => vi.restoreAllMocks());

test.each([
  ['among its notes', [start, box('moov', bytes(header, track, box('udta', place))), pictures]],
  ['behind the pictures', [start, pictures, box('moov', bytes(header, box('udta', box('loci', PLACE)), track))]],
  ['under a key', [start, pictures, box('moov', bytes(header, track, box('meta', keys)))]],
  ['at one of its tracks', [start, box('moov', bytes(header, box('trak', bytes(box('udta', place), track.slice(8)))))]],
  [
    'in parts with long sizes',
    [start, longBox('mdat', pictures), longBox('moov', bytes(header, longBox('udta', place)))],
  ],
  ['at the very end, of no stated size', [start, whole, pictures, box('uuid', PLACE, 0)]],
  [
    'at each moment, between the pictures',
    [
      start,
      box('mdat', bytes('pictures', PLACE, 'and sound', PLACE)),
      box('moov', bytes(header, trackOf('vide', 20), trackOf('meta', 28, 55), trackOf('soun', 46))),
    ],
  ],
  ['in what another program has only marked as free', [start, box('free', place), whole, pictures]],
])('a film that says where it was taken %s no longer does, and is otherwise the same', async (_, parts) => {
  const film = fileOf(...parts);
  const plain = await withoutNotes(film);
  const [before, after] = await Promise.all([film, plain].map(async (file) => Buffer.from(await file.arrayBuffer())));
  expect(after!.includes(PLACE)).toBe(false);
  expect(after).toHaveLength(before!.length);
  const played = [start, header, track.slice(8), pictures, 'and sound'];
  for (const kept of played) expect(after!.indexOf(kept)).toBe(before!.indexOf(kept));
  expect([plain.name, plain.type]).toEqual([film.name, film.type]);
});

test('the pictures are not read for it', async () => {
  const film = fileOf(start, pictures, whole);
  const read = vi.spyOn(Blob.prototype, 'arrayBuffer');
  await withoutNotes(film);
  const sizes = await Promise.all(read.mock.results.map(async ({ value }) => (await value).byteLength));
  expect(Math.max(...sizes)).toBeLessThan(100);
});

test.each([
  ['is cut off', [start, whole, pictures.slice(0, -1)]],
  ['lacks its description', [start, pictures]],
  ['is of another kind', [bytes('\x1aE\xdf\xa3\x9fB\x86\x81\x01webm', place)]],
])('a film that %s is refused: it might say where it was taken', async (_, parts) => {
  await expect(withoutNotes(fileOf(...parts))).rejects.toThrow('film');
});
