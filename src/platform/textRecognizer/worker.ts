import type { OcrLine } from '~/core/reading/OcrLine';
import { readText } from '~/core/reading/readText';
import type { TextInterest } from '~/core/reading/TextInterest';
import { answerEach } from '../KeptWorker';

export interface ReadingTask {
  readonly picture: ImageBitmap | VideoFrame;
  readonly interest: TextInterest;
}

answerEach(async (task: ReadingTask | undefined): Promise<OcrLine[]> => {
  try {
    return await readText(task?.picture ?? samplePlate(), task?.interest ?? 'plates');
  } finally {
    task?.picture.close();
  }
});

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
