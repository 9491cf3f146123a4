import { answerWith } from './background';
import type { CopyTask } from './copyPicture';
import { browserImageCodec } from './imageCodec';

answerWith(async ({ picture, limits: { quality, maxWidth, maxHeight = Infinity } }: CopyTask) => {
  const upright = await browserImageCodec.decode(picture);
  if (picture instanceof VideoFrame) picture.close();
  const { width, height } = upright;
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const { canvas } = browserImageCodec.draw(upright, { left: 0, top: 0, right: width, bottom: height }, size);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: quality / 100 });
});
