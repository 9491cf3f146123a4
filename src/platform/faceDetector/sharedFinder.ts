import type { Rect } from '~/core/utils/Rect';
import { KeptWorker } from '../KeptWorker';
import { readerFiles } from '../ReaderFiles';

export interface FindingTask {
  readonly image: ImageBitmap;
  readonly isUpright: boolean;
}

/** The one worker that finds faces. */
export const sharedFinder = new KeptWorker<FindingTask, Rect[]>({
  name: 'The face detector',
  start: () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' }),
  files: readerFiles,
});
