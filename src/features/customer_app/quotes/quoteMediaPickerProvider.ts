import { provider } from '~/core/container';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { type PickedPictures, pickPictures } from '~/platform/pickPictures';

const LIMITS = { quality: 85, maxWidth: 2_000 };

interface QuotePhotos extends Omit<PickedPictures, 'pictures'> {
  readonly photos: readonly File[];
}

/** Reads it now: nothing that happens to the phone's files can take it from the request later. */
async function taken(address: string): Promise<File> {
  try {
    return await readLocalFile(address);
  } finally {
    await platform.temporaryFiles.delete(address);
  }
}

/** Lets a vehicle owner show workshops what it is about. */
export const QuoteMediaPicker = {
  /** Upright, small enough to send, and without a word of where they were taken. None when the customer goes back. */
  async photos(source: 'camera' | 'gallery', room: number): Promise<QuotePhotos> {
    const { pictures, ...others } = await pickPictures(source, LIMITS, room);
    return { photos: await Promise.all(pictures.map(taken)), ...others };
  },

  video: () => platform.videoPicker.pick(),
};

export const quoteMediaPickerProvider = provider(() => QuoteMediaPicker, { name: 'quoteMediaPicker' });
