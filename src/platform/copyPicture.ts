import Copier from './copyPicture.worker?worker&inline';
import type { PictureLimits } from './picturePicker';

export interface CopyTask {
  readonly picture: Blob | VideoFrame;
  readonly limits: PictureLimits;
  /** Against the clock, to make it stand upright. */
  readonly quarterTurns?: number;
}

/**
 * A worker that copies one picture, upright and within the limits; one that has nothing to lose by it stays as it is. Its
 * code is part of the app's: a photo that was taken without a connection is not lost for want of it.
 */
export const startCopier = (): Worker => new Copier();
