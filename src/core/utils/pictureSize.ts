import type { Size } from './Rect';

const UNREADABLE: Size = { width: 0, height: 0 };

/** Longer than the part of a PNG or WebP that tells its size; no picture is as short as that. */
const LEAST_BYTES = 30;

/** How large a JPEG, PNG or WebP is, by its first bytes: 0 by 0 where they are damaged, none for any other file. */
export function pictureSize(bytes: Uint8Array): Size | undefined {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const read = readerOf(String.fromCharCode(...bytes.subarray(0, 12)));
  if (!read) return undefined;
  return (view.byteLength >= LEAST_BYTES && read(view)) || UNREADABLE;
}

function readerOf(start: string): ((view: DataView) => Size | undefined) | undefined {
  if (start.startsWith('\xff\xd8\xff')) return jpegSize;
  if (start.startsWith('\x89PNG\r\n\x1a\n')) return pngSize;
  return start.startsWith('RIFF') && start.endsWith('WEBP') ? webpSize : undefined;
}

/** Not a frame although they lie among their marks: tables. */
const TABLES = [0xc4, 0xc8, 0xcc];

/** The size stands in the frame, behind any number of segments with the camera's notes and the like. */
function jpegSize(view: DataView): Size | undefined {
  for (let at = 2; at + 9 <= view.byteLength && view.getUint8(at) === 0xff; ) {
    const mark = view.getUint8(at + 1);
    if (mark >= 0xc0 && mark <= 0xcf && !TABLES.includes(mark)) {
      return { height: view.getUint16(at + 5), width: view.getUint16(at + 7) };
    }
    // Any number of 0xff may stand before a mark.
    at += mark === 0xff ? 1 : 2 + view.getUint16(at + 2);
  }
  return undefined;
}

const pngSize = (view: DataView): Size => ({ width: view.getUint32(16), height: view.getUint32(20) });

function webpSize(view: DataView): Size | undefined {
  switch (view.getUint8(15)) {
    case 0x20: // "VP8 "
      return { width: view.getUint16(26, true) & 0x3fff, height: view.getUint16(28, true) & 0x3fff };
    case 0x4c: {
      // "VP8L"
      const packed = view.getUint32(21, true);
      return { width: (packed & 0x3fff) + 1, height: ((packed >> 14) & 0x3fff) + 1 };
    }
    case 0x58: // "VP8X", one less than it is, in three bytes each
      return { width: (view.getUint32(24, true) & 0xffffff) + 1, height: (view.getUint32(26, true) >>> 8) + 1 };
    default:
      return undefined;
  }
}
