import { provider } from '~/core/container';
import { platform } from '~/platform';
import { copyPictures } from '~/platform/copyPictures';
import { readLocalFile } from '~/platform/localFile';

const LIMITS = { quality: 85, maxWidth: 2_000 };

interface QuotePhotos {
  readonly photos: readonly File[];
  /** How many were chosen for which there is no room. */
  readonly leftOut: number;
  /** How many can't be opened. */
  readonly unreadable: number;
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
    if (source === 'gallery' && room > 1) {
      const picked = await platform.picturePicker.choose('several', LIMITS);
      const { pictures, ...others } = await copyPictures(picked, room);
      return { photos: await Promise.all(pictures.map(taken)), ...others };
    }
    const picture = await platform.picturePicker.pick(source, LIMITS);
    return { photos: picture ? [await taken(picture)] : [], leftOut: 0, unreadable: 0 };
  },

  video: () => platform.videoPicker.pick(),
};

export const quoteMediaPickerProvider = provider(() => QuoteMediaPicker, { name: 'quoteMediaPicker' });
