import { findFaces, warmUp } from '~/core/faces/findFaces';
import type { Rect } from '~/core/utils/Rect';
import { answerEach } from '../KeptWorker';

answerEach(async (picture: ImageBitmap | undefined): Promise<Rect[]> => {
  if (!picture) return warmUp().then(() => []);
  return findFaces(picture).finally(() => picture.close());
});
