/*
 * Reads the text in pictures with one worker, which `KeptWorker` starts from the given files and
 * passes the tasks to. `read` adds the picture's handover and turns a missing answer into an
 * error. Users share the exported instance, and with it the worker.
 */
import type { OcrLine } from '~/core/reading/OcrLine';
import type { TextInterest } from '~/core/reading/TextInterest';
import { FormatError } from '~/core/utils/errors';
import { KeptWorker } from '../KeptWorker';
import { readerFiles } from '../ReaderFiles';
import type { ReadingTask } from './worker';

/** The one worker that reads text. */
export class SharedReader extends KeptWorker<ReadingTask, OcrLine[] | undefined> {
  constructor() {
    const start = () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
    super({ name: 'The text reader', start, files: readerFiles });
  }

  async read(picture: Blob | VideoFrame, interest: TextInterest): Promise<OcrLine[]> {
    // A frame is transferred and is lost to the caller; a Blob is not, and stays usable.
    const lines = await this.carryOut({ picture, interest }, picture instanceof Blob ? [] : [picture]);
    // An empty list passes, as a picture without text is still a picture; only a missing one
    // fails.
    if (!lines) throw new FormatError('This is no picture');
    return lines;
  }
}

export const sharedReader = new SharedReader();
