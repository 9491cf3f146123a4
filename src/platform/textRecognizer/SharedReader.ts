import type { OcrLine } from '~/core/reading/OcrLine';
import type { TextInterest } from '~/core/reading/TextInterest';
import { KeptWorker } from '../KeptWorker';
import { readerFiles } from '../ReaderFiles';
import type { ReadingTask } from './worker';

/** The one worker that reads text. */
export class SharedReader extends KeptWorker<ReadingTask, OcrLine[]> {
  constructor() {
    const start = () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
    super({ name: 'The text reader', start, files: readerFiles });
  }

  async read(picture: Blob | VideoFrame, interest: TextInterest): Promise<OcrLine[]> {
    const image = picture instanceof Blob ? await createImageBitmap(picture) : picture;
    return this.carryOut({ picture: image, interest }, [image]);
  }
}

export const sharedReader = new SharedReader();
