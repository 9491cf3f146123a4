import { settleLookAlikes } from '~/core/plate/settleLookAlikes';
import type { OcrLine } from '~/core/reading/OcrLine';
import { platform } from '~/platform';

/**
 * Reads lines of text from frames and pictures, with any recogniser: letters and digits that look alike are told apart
 * here. Loading begins when it is made; whoever made it closes it.
 */
export class MlkitLiveTextReader {
  readonly #recognizer;

  constructor(recognizer = platform.openTextRecognizer('plates')) {
    this.#recognizer = recognizer;
  }

  /** A frame is taken over, and closed. */
  async read(picture: Blob | VideoFrame): Promise<OcrLine[]> {
    const lines = await this.#recognizer.read(picture);
    return lines.map(settleLookAlikes);
  }

  readFile(picture: Blob): Promise<OcrLine[]> {
    return this.read(picture);
  }

  close(): void {
    this.#recognizer.close();
  }
}
