import { answerWith } from './background';
import { browserImageCodec } from './imageCodec';
import type { PictureLimits } from './PictureLimits';
import { plainJpegSize } from './plainJpegSize';

export interface CopyTask {
  readonly picture: Blob | VideoFrame;
  readonly limits: PictureLimits;
  /** Against the clock, to make it stand upright. */
  readonly quarterTurns?: number;
}

/** The picture after so many quarter turns against the clock. */
function turned(picture: OffscreenCanvas, quarterTurns: number): OffscreenCanvas {
  const { width, height } = picture;
  const canvas = quarterTurns % 2 === 0 ? new OffscreenCanvas(width, height) : new OffscreenCanvas(height, width);
  const context = canvas.getContext('2d')!;
  context.translate(canvas.width / 2, canvas.height / 2);
  context.rotate((-quarterTurns * Math.PI) / 2);
  context.drawImage(picture, -width / 2, -height / 2);
  return canvas;
}

/** Whether it may stay as it is, which is told without decoding it. */
async function isFine(picture: CopyTask['picture'], { maxWidth, maxHeight = Infinity }: PictureLimits) {
  if (!(picture instanceof Blob) || picture.type !== 'image/jpeg') return false;
  const size = plainJpegSize(new Uint8Array(await picture.arrayBuffer()));
  return size !== undefined && size.width <= maxWidth && size.height <= maxHeight;
}

answerWith(async ({ picture, limits, quarterTurns = 0 }: CopyTask) => {
  if (await isFine(picture, limits)) return picture;
  const { quality, maxWidth, maxHeight = Infinity } = limits;
  const upright = await browserImageCodec.decode(picture);
  if (picture instanceof VideoFrame) picture.close();
  const { width, height } = upright;
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const { canvas } = browserImageCodec.draw(upright, { left: 0, top: 0, right: width, bottom: height }, size);
  const copy = quarterTurns === 0 ? canvas : turned(canvas, quarterTurns);
  return copy.convertToBlob({ type: 'image/jpeg', quality: quality / 100 });
});
