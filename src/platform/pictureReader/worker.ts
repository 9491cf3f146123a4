import { findFaces } from '~/core/faces/findFaces';
import { steps } from '~/core/reading/network';
import type { OcrLine } from '~/core/reading/OcrLine';
import { readText } from '~/core/reading/readText';
import type { TextInterest } from '~/core/reading/TextInterest';
import type { Rect } from '~/core/utils/Rect';
import { answerEach } from '../KeptWorker';

/** Asks for text or for faces. */
export type PictureTask =
  | { readonly picture: Blob | VideoFrame; readonly interest: TextInterest }
  | { readonly picture: Blob; readonly isUpright: boolean };

/** What was asked for. Neither on what is no picture: a failure would end the worker. */
export interface Seen {
  readonly lines?: OcrLine[];
  readonly faces?: Rect[];
}

answerEach(async (task: PictureTask | undefined): Promise<Seen> => {
  if (!task) return { lines: await readText(samplePlate(), 'plates') };
  const picture = task.picture instanceof Blob ? await decode(task.picture) : task.picture;
  if (!picture) return {};
  try {
    if ('interest' in task) return { lines: await readText(picture, task.interest) };
    return { faces: await findFaces(picture, task.isUpright) };
  } finally {
    picture.close();
  }
}, steps);

const decode = (picture: Blob) => createImageBitmap(picture).catch(() => undefined);

/** Reading it loads all that text needs, and the first runs are the slowest. */
function samplePlate(): OffscreenCanvas {
  const canvas = new OffscreenCanvas(416, 320);
  const context = canvas.getContext('2d')!;
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.fillStyle = 'black';
  context.font = '60px sans-serif';
  context.fillText('34 ABC 123', 50, 180);
  return canvas;
}
