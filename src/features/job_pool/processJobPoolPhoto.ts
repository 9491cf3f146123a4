import { inBackground } from '~/platform/background';
import type { NormRect } from './NormRect';

/** What a member has marked on a photo. */
export interface JobPoolPhotoEditResult {
  /** The part that others get to see; all of it when absent. */
  readonly crop?: NormRect;
  /** What nobody may read. */
  readonly blackouts: readonly NormRect[];
}

/** A photo that may leave the phone. */
export interface JobPoolProcessedPhoto {
  readonly bytes: Blob;
  readonly width: number;
  readonly height: number;
}

export interface PhotoTask extends JobPoolPhotoEditResult {
  readonly picture: Blob;
}

/** Makes a new picture of what may be seen. Nothing else of the old one is in it, such as where it was taken. */
export function processJobPoolPhoto(picture: Blob, edit: JobPoolPhotoEditResult): Promise<JobPoolProcessedPhoto> {
  const worker = new Worker(new URL('./jobPoolPhoto.worker.ts', import.meta.url), { type: 'module' });
  return inBackground<PhotoTask, JobPoolProcessedPhoto>(worker, { picture, ...edit });
}
