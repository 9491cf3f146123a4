import type { Size } from '~/core/utils/Rect';

/** The first two bytes of the parts of a JPEG file. */
const START = 0xffd8;
const END = 0xffd9;
const PIXELS = 0xffda;
const COLOURS = 0xffe2;
const SIZES = [0xffc0, 0xffc1, 0xffc2, 0xffc9, 0xffca];
const TABLES = [0xffc4, 0xffcc, 0xffdb, 0xffdd];
const FORMAT = 0xffe0;
const NEEDED = new Set([FORMAT, PIXELS, ...SIZES, ...TABLES]);

/**
 * The size of a JPEG picture in whose file there is nothing else; none of any other file, nor of one that was cut off.
 * Cameras and other programs add notes: which side is up, and where the picture was taken. Some also put a film or a
 * second picture behind, with notes of its own.
 */
export function plainJpegSize(file: Uint8Array): Size | undefined {
  const numberAt = (at: number) => (file[at]! << 8) | file[at + 1]!;
  if (numberAt(0) !== START) return undefined;
  let size: Size | undefined;
  let at = 2;
  while (at < file.length) {
    const part = numberAt(at);
    if (part === END) return at + 2 === file.length ? size : undefined;
    const isNote = part === COLOURS ? !holdsColours(file, at + 4) : !NEEDED.has(part);
    if (isNote) return undefined;
    if (SIZES.includes(part)) size = { width: numberAt(at + 7), height: numberAt(at + 5) };
    at += 2 + numberAt(at + 2);
    if (part === PIXELS) at = endOfPixels(file, at);
  }
  return undefined;
}

/** Other things are kept under the same number. */
const holdsColours = (file: Uint8Array, at: number) =>
  new TextDecoder('latin1').decode(file.subarray(at, at + 11)) === 'ICC_PROFILE';

/** Among the pixels, what looks like the beginning of a part goes on with 0, or with the number of a restart. */
function endOfPixels(file: Uint8Array, start: number): number {
  let at = file.indexOf(0xff, start);
  while (at >= 0 && (file[at + 1] === 0 || (file[at + 1]! & 0xf8) === 0xd0)) at = file.indexOf(0xff, at + 2);
  return at < 0 ? file.length : at;
}
