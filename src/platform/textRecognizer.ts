import type { OcrLine } from '~/core/reading/OcrLine';
import type { TextInterest } from '~/core/reading/TextInterest';
import { FormatError } from '~/core/utils/errors';
import { shareWorker } from './shareWorker';

/** Reads the text in pictures, on the phone itself. */
export interface TextRecognizer {
  /**
   * Waits until it has loaded, so that the first picture is read as fast as the next ones. While it has to be
   * downloaded first, `onDownload` hears how much is there, from 0 to 1. After a failure the next call tries again.
   */
  warmUp(onDownload?: (part: number) => void): Promise<void>;
  /** The lines, the largest first. A frame is taken over and closed, and only glanced at: the next one comes soon. */
  read(picture: Blob | VideoFrame): Promise<OcrLine[]>;
  close(): void;
}

/** Starts to load at once. Whoever opens one closes it. */
export type OpenTextRecognizer = (interest: TextInterest) => TextRecognizer;

export const openBrowserTextRecognizer: OpenTextRecognizer = (interest) => {
  const { warmUp, carryOut, close } = shareWorker(
    async () => (await import('./pictureReader/sharedReader')).sharedReader,
  );
  return {
    warmUp: (onDownload = () => {}) => warmUp(onDownload),
    async read(picture) {
      const frame = picture instanceof Blob ? undefined : picture;
      const { lines } = await carryOut({ picture, interest }, frame ? [frame] : []).finally(() => frame?.close());
      if (!lines) throw new FormatError('This is no picture');
      return lines;
    },
    close,
  };
};
