import type { PictureLimits } from './picturePicker';

export interface CopyTask {
  readonly picture: Blob | VideoFrame;
  readonly limits: PictureLimits;
}

/** A worker that copies one picture, upright and within the limits. */
export const startCopier = (): Worker =>
  new Worker(new URL('./copyPicture.worker.ts', import.meta.url), { type: 'module' });
