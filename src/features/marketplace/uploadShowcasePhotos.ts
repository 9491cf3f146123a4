import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { platform } from '~/platform';
import { copyPictures } from '~/platform/copyPictures';
import { readLocalFile } from '~/platform/localFile';
import { showcaseUploadSummary } from './showcaseUploadSummary';

const LIMITS = { quality: 85, maxWidth: 2048 };
const MOST_BYTES = 10 * 1024 * 1024;

const UNREADABLE = 'Bu fotoğraf biçimi desteklenmiyor; JPEG ya da PNG seçin.';

export interface PickedPhotos {
  readonly paths: readonly string[];
  /** How many can't be opened. */
  readonly unreadable: number;
  /** How many were chosen for which there is no room. */
  readonly leftOut: number;
}

/** Lets the user choose as many pictures as there is room for. */
export async function pickShowcasePhotos(source: 'camera' | 'gallery', room: number): Promise<PickedPhotos> {
  const { picturePicker } = platform;
  try {
    if (source === 'gallery' && room > 1) {
      const { pictures, unreadable, leftOut } = await copyPictures(await picturePicker.choose('several', LIMITS), room);
      return { paths: pictures, unreadable, leftOut };
    }
    const picked = await picturePicker.pick(source, LIMITS);
    return { paths: picked ? [picked] : [], unreadable: 0, leftOut: 0 };
  } catch (error) {
    // Whatever else goes wrong, such as a camera that may not be used, the phone itself has told.
    return { paths: [], unreadable: error instanceof MessageError ? 1 : 0, leftOut: 0 };
  }
}

interface UploadOutcome {
  readonly hasFailures: boolean;
  /** What to tell of all of them. */
  readonly message: string;
}

/** Sends one after another, and goes on after one that fails. */
export async function uploadShowcasePhotos(
  add: (photo: Blob) => Promise<void>,
  { paths, unreadable, leftOut }: PickedPhotos,
  { isPublished, moderationLockedAt }: MarketplaceProfile,
): Promise<UploadOutcome> {
  const failures: string[] = Array.from({ length: unreadable }, () => UNREADABLE);
  for (const path of paths) {
    try {
      const photo = await readLocalFile(path);
      if (photo.size > MOST_BYTES) throw new MessageError('Fotoğraf en çok 10 MB olabilir.');
      await add(photo);
    } catch (error) {
      failures.push(errorText(error));
    } finally {
      await platform.temporaryFiles.delete(path);
    }
  }
  const uploaded = paths.length + unreadable - failures.length;
  const summary = showcaseUploadSummary(uploaded, failures.length);
  const [why] = failures;
  const hasFailures = failures.length > 0;
  const noRoom = leftOut > 0 ? ` ${leftOut} fotoğrafa yer kalmadı.` : '';
  if (uploaded === 0) return { hasFailures, message: ((failures.length === 1 && why) || summary) + noRoom };
  const isSeenSoon = !hasFailures && isPublished && !moderationLockedAt;
  return { hasFailures, message: summary + (isSeenSoon ? '; birkaç saniye içinde sitede görünür.' : '.') + noRoom };
}
