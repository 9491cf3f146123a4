import type { OcrLine } from '~/core/reading/OcrLine';
import { platform } from '~/platform';

/** Reads lines of text from frames and pictures. Loading begins when it is made; whoever made it closes it. */
export class MlkitLiveTextReader {
  readonly #recognizer;

  constructor(recognizer = platform.openTextRecognizer('plates')) {
    this.#recognizer = recognizer;
  }

  /** A frame is taken over, and closed. */
  read(picture: Blob | VideoFrame): Promise<OcrLine[]> {
    return this.#recognizer.read(picture);
  }

  readFile(picture: Blob): Promise<OcrLine[]> {
    return this.read(picture);
  }

  close(): void {
    this.#recognizer.close();
  }
}
