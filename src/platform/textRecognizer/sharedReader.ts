import type { OcrLine } from '~/core/reading/OcrLine';
import { KeptWorker } from '../KeptWorker';
import { readerFiles } from '../ReaderFiles';
import type { ReadingTask } from './worker';

/** The one worker that reads text. */
export const sharedReader = new KeptWorker<ReadingTask, OcrLine[] | undefined>({
  name: 'The text reader',
  start: () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' }),
  files: readerFiles,
});
