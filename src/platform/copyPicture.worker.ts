import { answerWith } from './background';
import { browserImageCodec } from './imageCodec';
import type { PictureLimits } from './PictureLimits';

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

/** How notes begin in a JPEG picture, all but the one on its colours. Neither this nor the end can occur among the pixels. */
const NOTE = /\xff(?!\xe2..ICC_PROFILE)[\xe1-\xef\xfe]/s;
const END = '\xff\xd9';

/**
 * Cameras and other programs add notes to pictures: which side is up, and where they were taken. Some also put a film or a
 * second picture behind, with notes of its own. Such a picture is always copied.
 */
async function isPlain(picture: CopyTask['picture']): Promise<boolean> {
  if (!(picture instanceof Blob) || picture.type !== 'image/jpeg') return false;
  const bytes = new TextDecoder('latin1').decode(await picture.arrayBuffer());
  return !NOTE.test(bytes) && bytes.indexOf(END) === bytes.length - END.length;
}

answerWith(async ({ picture, limits, quarterTurns = 0 }: CopyTask) => {
  const { quality, maxWidth, maxHeight = Infinity } = limits;
  const upright = await browserImageCodec.decode(picture);
  if (picture instanceof VideoFrame) picture.close();
  const { width, height } = upright;
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  if (scale === 1 && (await isPlain(picture))) return picture;
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const { canvas } = browserImageCodec.draw(upright, { left: 0, top: 0, right: width, bottom: height }, size);
  const copy = quarterTurns === 0 ? canvas : turned(canvas, quarterTurns);
  return copy.convertToBlob({ type: 'image/jpeg', quality: quality / 100 });
});
