// Placeholder so that the app builds while the recognizer's author finishes. To be replaced whole.
import type { OcrLine } from '~/core/plate/OcrLine';

export class MlkitLiveTextReader {
  async read(_image: unknown): Promise<OcrLine[]> {
    throw new Error('The text recognizer is not there yet');
  }
  async readFile(_picture: unknown): Promise<OcrLine[]> {
    throw new Error('The text recognizer is not there yet');
  }
  async close(): Promise<void> {}
}
