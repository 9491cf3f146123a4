import Copier from './copyPicture.worker?worker&inline';

/**
 * A worker that copies one picture, upright and within the limits; one that has nothing to lose by it stays as it is.
 * Its code is part of the app's: a photo that was taken without a connection is not lost for want of it.
 */
export const startCopier = (): Worker => new Copier();
