import { KeptWorker } from '../KeptWorker';
import { qrReaderFiles } from '../ReaderFiles';
import type { CodeTask } from './worker';

/** The one worker that reads QR codes. */
export const sharedQrReader = new KeptWorker<CodeTask, string[]>({
  name: 'The QR reader',
  start: () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' }),
  files: qrReaderFiles,
});
