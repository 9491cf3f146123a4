import { platform } from '~/platform';
import type { PictureLimits } from './PictureLimits';

export interface PickedPictures {
  /** Their addresses, for `readLocalFile`. */
  readonly pictures: readonly string[];
  /** How many of the chosen files are no pictures. */
  readonly unreadable: number;
  /** How many were chosen for which there is no room. */
  readonly leftOut: number;
}

/**
 * Lets the user take a picture, or choose as many as there is room for. One that can't be read costs none of the
 * others.
 */
export async function pickPictures(
  source: 'camera' | 'gallery',
  limits: PictureLimits,
  room: number,
): Promise<PickedPictures> {
  const picked = await platform.picturePicker.choose(source === 'gallery' && room > 1 ? 'several' : source, limits);
  const pictures: string[] = [];
  let unreadable = 0;
  for (const copy of picked) {
    if (pictures.length === room) break;
    const picture = await copy().catch(() => undefined);
    if (picture) pictures.push(picture);
    else unreadable++;
  }
  return { pictures, unreadable, leftOut: picked.length - pictures.length - unreadable };
}
