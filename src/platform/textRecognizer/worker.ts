import type { OcrLine } from '~/core/reading/OcrLine';
import { readText } from '~/core/reading/readText';
import type { TextInterest } from '~/core/reading/TextInterest';
import { answerEach } from '../KeptWorker';

export interface ReadingTask {
  readonly picture: Blob | VideoFrame;
  readonly interest: TextInterest;
}

/** None for what is no picture: a failure would end the worker. */
answerEach(async (task: ReadingTask | undefined): Promise<OcrLine[] | undefined> => {
  if (!task) return readText(samplePlate(), 'plates');
  const picture = task.picture instanceof Blob ? await decode(task.picture) : task.picture;
  if (!picture) return undefined;
  try {
    return await readText(picture, task.interest);
  } finally {
    picture.close();
  }
});

const decode = (picture: Blob) => createImageBitmap(picture).catch(() => undefined);

/** Reading it loads all that is needed, and the first runs are the slowest. */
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
