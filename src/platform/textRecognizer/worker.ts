import { readText } from '~/core/reading/readText';
import type { ReadingAnswer, ReadingTask } from './SharedReader';

let last = Promise.resolve();

self.onmessage = ({ data }: MessageEvent<ReadingTask>) => {
  last = last.then(() => answer(data));
};

async function answer({ id, picture, interest }: ReadingTask): Promise<void> {
  try {
    const lines = await readText(picture ?? samplePlate(), interest);
    self.postMessage({ id, lines } satisfies ReadingAnswer);
  } catch (error) {
    self.postMessage({ id, lines: [], error } satisfies ReadingAnswer);
  } finally {
    picture?.close();
  }
}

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
