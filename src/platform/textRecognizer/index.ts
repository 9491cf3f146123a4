import type { OcrLine } from '~/core/reading/OcrLine';
import type { TextInterest } from '~/core/reading/TextInterest';

/** Reads the text in pictures, on the phone itself. */
export interface TextRecognizer {
  /**
   * Waits until it has loaded, so that the first picture is read as fast as the next ones. While it has to be downloaded
   * first, `onDownload` hears how much is there, from 0 to 1. After a failure the next call tries again.
   */
  warmUp(onDownload?: (part: number) => void): Promise<void>;
  /** The lines, the largest first. A frame is taken over and closed, and only glanced at: the next one comes soon. */
  read(picture: Blob | VideoFrame): Promise<OcrLine[]>;
  close(): void;
}

/** Starts to load at once. Whoever opens one closes it. */
export type OpenTextRecognizer = (interest: TextInterest) => TextRecognizer;

export const openBrowserTextRecognizer: OpenTextRecognizer = (interest) => {
  const shared = import('./SharedReader').then(({ sharedReader }) => sharedReader);
  const loaded = shared.then((reader) => reader.open());
  // Whoever reads will hear of it.
  loaded.catch(() => {});
  let closed = false;
  return {
    warmUp: async (onDownload = () => {}) => (await shared).warmUp(onDownload),
    async read(picture) {
      try {
        if (closed) throw new Error('This text recognizer was closed');
        return await (await shared).read(picture, interest);
      } finally {
        if (!(picture instanceof Blob)) picture.close();
      }
    },
    close() {
      if (closed) return;
      closed = true;
      shared.then((reader) => reader.close()).catch(() => {});
    },
  };
};
