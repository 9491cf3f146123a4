/*
 * Turns a picked picture into the JPEG that may be shown to others, as the answer to a background
 * task. The picture is drawn whole onto a canvas, its blackouts become mosaics there, and only
 * then is the kept part drawn onto a second canvas and encoded. The result is made from canvas
 * pixels alone, so metadata of the picked file does not come along.
 */
import { Rect } from '~/core/utils/Rect';
import { answerWith } from '~/platform/background';
import { browserImageCodec } from '~/platform/imageCodec';
import { coveredPixels, keptPixels, makeMosaic } from './editPhoto';
import type { JobPoolPhotoEditResult } from './JobPoolPhotoEditResult';

/** A photo that may leave the phone. */
export interface JobPoolProcessedPhoto {
  readonly bytes: Blob;
  /**
   * Size of the part that was kept, not of the picked picture.
   */
  readonly width: number;
  readonly height: number;
}

export interface PhotoTask extends JobPoolPhotoEditResult {
  readonly picture: Blob;
}

const QUALITY = 0.87;

answerWith(async ({ picture, crop, blackouts }: PhotoTask): Promise<JobPoolProcessedPhoto> => {
  const upright = await browserImageCodec.decode(picture);
  const { width, height } = upright;
  const whole = { left: 0, top: 0, right: width, bottom: height };
  const context = browserImageCodec.draw(upright, whole, { width, height });
  // The pixels are on the canvas by now, and width and height were read before, so the decoded
  // picture can be let go.
  upright.close();
  // Before anything is cut off: what lies across the edge stays covered.
  for (const blackout of blackouts) {
    const covered = coveredPixels(blackout, { width, height });
    if (!covered) continue;
    // This is a copy of the pixels: the mosaic shows only once it is put back at the same place.
    const pixels = context.getImageData(covered.left, covered.top, Rect.width(covered), Rect.height(covered));
    makeMosaic(pixels);
    context.putImageData(pixels, covered.left, covered.top);
  }
  const kept = keptPixels(crop, { width, height });
  const size = { width: Rect.width(kept), height: Rect.height(kept) };
  // Taking the bitmap empties the first canvas, so nothing may be read from it afterwards. The
  // part is drawn at its own size, without scaling.
  const { canvas } = browserImageCodec.draw(context.canvas.transferToImageBitmap(), kept, size);
  return { bytes: await canvas.convertToBlob({ type: 'image/jpeg', quality: QUALITY }), ...size };
});
