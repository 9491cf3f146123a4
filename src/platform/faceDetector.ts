import { FormatError } from '~/core/utils/errors';
import type { Rect } from '~/core/utils/Rect';
import { shareWorker } from './shareWorker';

/** Finds the faces in pictures, on the phone itself. */
export interface FaceDetector {
  /**
   * In pixels of the picture, each with its hair. One that may lie on its side, without a note of that, takes twice as
   * long as one that is known to stand upright.
   */
  find(picture: Blob, options?: { isUpright?: boolean }): Promise<Rect[]>;
  close(): void;
}

/** Starts to load at once. Whoever opens one closes it. */
export type OpenFaceDetector = () => FaceDetector;

export const openBrowserFaceDetector: OpenFaceDetector = () => {
  const { carryOut, close } = shareWorker(async () => (await import('./pictureReader/sharedReader')).sharedReader);
  return {
    async find(picture, { isUpright = false } = {}) {
      const { faces } = await carryOut({ picture, isUpright }, []);
      if (!faces) throw new FormatError('This is no picture');
      return faces;
    },
    close,
  };
};
