import type { CodeKind } from '~/core/reading/readCodes';
import { KeptWorker } from '../KeptWorker';
import { qrReaderFiles } from '../ReaderFiles';

export interface CodeTask {
  readonly frame: VideoFrame;
  readonly kind: CodeKind;
}

/** The one worker that reads QR codes. */
export const sharedQrReader = new KeptWorker<CodeTask, string[]>({
  name: 'The QR reader',
  start: () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' }),
  files: qrReaderFiles,
});
