/*
 * Reads a picture for plates alone or for all its text, then turns either result into lines with
 * upright boxes.
 */
import type { OcrLine } from './OcrLine';
import type { Raster } from './pixels';
import { toOcrLine } from './platesIn';
import { readEverything } from './readEverything';
import { readPlates } from './readPlates';
import type { TextInterest } from './TextInterest';

export async function readText(picture: Raster, interest: TextInterest): Promise<OcrLine[]> {
  const lines = await (interest === 'plates' ? readPlates(picture) : readEverything(picture));
  return lines.map(toOcrLine);
}
