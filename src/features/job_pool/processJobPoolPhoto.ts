import { inBackground } from '~/platform/background';
import type { JobPoolPhotoEditResult } from './JobPoolPhotoEditResult';
import type { JobPoolProcessedPhoto, PhotoTask } from './jobPoolPhoto.worker';

/** Makes a new picture of what may be seen. Nothing else of the old one is in it, such as where it was taken. */
export function processJobPoolPhoto(picture: Blob, edit: JobPoolPhotoEditResult): Promise<JobPoolProcessedPhoto> {
  const worker = new Worker(new URL('./jobPoolPhoto.worker.ts', import.meta.url), { type: 'module' });
  return inBackground<PhotoTask, JobPoolProcessedPhoto>(worker, { picture, ...edit });
}
