import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { MarketplaceRepository } from '~/domain/repositories/MarketplaceRepository';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { type PickedPictures, pickPictures } from '~/platform/pickPictures';
import { showcaseUploadSummary } from './showcaseUploadSummary';

const LIMITS = { quality: 85, maxWidth: 2048 };
const MOST_BYTES = 10 * 1024 * 1024;

const UNREADABLE = 'Bu fotoğraf biçimi desteklenmiyor; JPEG ya da PNG seçin.';

/**
 * Lets the member choose as many as there is room for. What else goes wrong, such as a denied camera, the phone tells.
 */
export const pickShowcasePhotos = (source: 'camera' | 'gallery', room: number): Promise<PickedPictures> =>
  pickPictures(source, LIMITS, room).catch(() => ({ pictures: [], unreadable: 0, leftOut: 0 }));

interface UploadOutcome {
  readonly hasFailures: boolean;
  /** What to tell of all of them. */
  readonly message: string;
}

/** Sends one after another, and goes on after one that fails. */
export async function uploadShowcasePhotos(
  marketplace: MarketplaceRepository,
  { pictures, unreadable, leftOut }: PickedPictures,
  profile: MarketplaceProfile,
): Promise<UploadOutcome> {
  const known = MarketplaceProfile.gallery(profile);
  const failures: string[] = Array.from({ length: unreadable }, () => UNREADABLE);
  for (const path of pictures) {
    try {
      const photo = await readLocalFile(path);
      if (photo.size > MOST_BYTES) throw new MessageError('Fotoğraf en çok 10 MB olabilir.');
      // The picker has made a JPEG of it, without the camera's notes and without a name.
      await marketplace.uploadShowcasePhoto(photo, 'vitrin.jpg', known);
    } catch (error) {
      failures.push(errorText(error));
    } finally {
      await platform.temporaryFiles.delete(path);
    }
  }
  const uploaded = pictures.length + unreadable - failures.length;
  const summary = showcaseUploadSummary(uploaded, failures.length);
  const [why] = failures;
  const hasFailures = failures.length > 0;
  const noRoom = leftOut > 0 ? ` ${leftOut} fotoğrafa yer kalmadı.` : '';
  if (uploaded === 0) return { hasFailures, message: ((failures.length === 1 && why) || summary) + noRoom };
  const isSeenSoon = !hasFailures && profile.isPublished && !profile.moderationLockedAt;
  return { hasFailures, message: summary + (isSeenSoon ? '; birkaç saniye içinde sitede görünür.' : '.') + noRoom };
}
