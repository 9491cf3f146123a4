import type { Rect, Size } from '~/core/utils/Rect';

/** Work on the pixels of pictures; much of it belongs in a worker. */
interface ImageCodec {
  /** Upright, as its camera was held. Fails when it is no picture. */
  decode(picture: Blob | VideoFrame): Promise<ImageBitmap>;
  /** Draws a part of the picture at this size, with cubic interpolation where that enlarges it. */
  draw(picture: ImageBitmap, part: Rect, size: Size): OffscreenCanvasRenderingContext2D;
}

export const browserImageCodec: ImageCodec = {
  decode: (picture) => createImageBitmap(picture),

  draw(picture, { left, top, right, bottom }, { width, height }) {
    const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!;
    context.imageSmoothingQuality = 'high';
    context.drawImage(picture, left, top, right - left, bottom - top, 0, 0, width, height);
    return context;
  },
};
