import { MessageError } from '~/core/utils/errors';
import { inBackground } from './background';
import { chooseFiles } from './chooseFiles';
import { startCopier } from './copyPicture';
import type { CopyTask } from './copyPicture.worker';
import type { PictureLimits } from './PictureLimits';
import { browserTemporaryFiles } from './temporaryFiles';

export interface PickedPictures {
  /** As `pick` gives them. */
  readonly pictures: readonly string[];
  /** How many of the chosen files are no pictures. */
  readonly unreadable: number;
  /** How many were chosen for which there is no room. */
  readonly leftOut: number;
}

/** Lets the user take a picture with the phone's camera app, or choose one from the gallery. */
export interface PicturePicker {
  /** The address of an upright copy within the limits, for `readLocalFile`; none when the user goes back. */
  pick(source: 'camera' | 'gallery', limits: PictureLimits): Promise<string | undefined>;
  /**
   * The same of as many from the gallery as the user likes, and as there is room for. One that can't be read costs none of
   * the others.
   */
  pickSeveral(limits: PictureLimits, room?: number): Promise<PickedPictures>;
}

export const browserPicturePicker: PicturePicker = {
  async pick(source, limits) {
    // Starts while the user chooses.
    const worker = startCopier();
    try {
      const [picture] = await chooseFiles({ type: 'image/*', camera: source === 'camera' });
      return picture && (await copyOf(picture, limits, worker));
    } finally {
      worker.terminate();
    }
  },

  async pickSeveral(limits, room = Infinity) {
    const files = await chooseFiles({ type: 'image/*', multiple: true });
    const pictures: string[] = [];
    let unreadable = 0;
    // One by one: a phone has no room for many large pictures at once.
    for (const file of files) {
      if (pictures.length === room) break;
      const worker = startCopier();
      const picture = await copyOf(file, limits, worker)
        .catch(() => undefined)
        .finally(() => worker.terminate());
      if (picture) pictures.push(picture);
      else unreadable++;
    }
    return { pictures, unreadable, leftOut: files.length - pictures.length - unreadable };
  },
};

async function copyOf(picture: File, limits: PictureLimits, worker: Worker): Promise<string> {
  const copy = await inBackground<CopyTask, Blob>(worker, { picture, limits }).catch((cause) => {
    throw new MessageError('Bu dosya fotoğraf olarak açılamadı. Başka bir fotoğraf gerekiyor.', { cause });
  });
  return browserTemporaryFiles.write(copy);
}
