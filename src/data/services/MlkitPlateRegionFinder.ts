/*
 * Finds the lines of text in a picture that read as a plate and gives their boxes, slightly
 * widened, as fractions of the picture. The picture is decoded only to learn its size; the text
 * reader gets the original blob, and its pixel boxes are then divided by that size.
 */
import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';
import { clamp } from '~/core/utils/clamp';
import type { Size } from '~/core/utils/Rect';
import { platform } from '~/platform';
import { browserImageCodec } from '~/platform/imageCodec';
import { MlkitLiveTextReader } from './MlkitLiveTextReader';

type Region = [left: number, top: number, right: number, bottom: number];

/** In pixels. */
const MARGIN = 6;

async function sizeOf(picture: Blob): Promise<Size | undefined> {
  try {
    const decoded = await browserImageCodec.decode(picture);
    // Taken before `close()`, after which an ImageBitmap reports 0 for both.
    const { width, height } = decoded;
    decoded.close();
    return { width, height };
  } catch {
    return undefined;
  }
}

/** Finds the Turkish plates in a photo, to cover them. */
export const MlkitPlateRegionFinder = {
  /** Each in parts of the picture's width and height. */
  async find(picture: Blob): Promise<Region[]> {
    const size = await sizeOf(picture);
    if (!size) return [];
    const reader = new MlkitLiveTextReader(platform.openTextRecognizer('everything'));
    try {
      const lines = await reader.readFile(picture);
      return lines
        .filter(({ text }) => PlateTextExtractor.extractFromLines([text]))
        .map(({ box }) => [
          part(box.left - MARGIN, size.width),
          part(box.top - MARGIN, size.height),
          part(box.right + MARGIN, size.width),
          part(box.bottom + MARGIN, size.height),
        ]);
    } finally {
      reader.close();
    }
  },
};

/**
 * Keeps the margin within the picture: a box that starts at pixel 2 gets -4 with the margin, which
 * becomes 0.
 */
const part = (position: number, length: number) => clamp(position / length, 0, 1);
