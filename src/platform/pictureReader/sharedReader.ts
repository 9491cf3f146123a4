import { KeptWorker } from '../KeptWorker';
import { readerFiles } from '../ReaderFiles';
import type { PictureTask, Seen } from './worker';

/**
 * The one worker that reads text and finds faces. They share what the networks run in: the memory that it takes for a
 * picture is never given back, and a small phone has no room for that twice.
 */
export const sharedReader = new KeptWorker<PictureTask, Seen>({
  name: 'The picture reader',
  start: () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' }),
  files: readerFiles,
});
