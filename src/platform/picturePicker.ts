import { MessageError } from '~/core/utils/errors';
import { inTurn } from '~/core/utils/inTurn';
import { inBackground } from './background';
import { chooseFiles } from './chooseFiles';
import { startCopier } from './copyPicture';
import type { CopyTask } from './copyPicture.worker';
import type { PictureLimits } from './PictureLimits';
import { browserTemporaryFiles } from './temporaryFiles';

/** Lets the user take a picture with the phone's camera app, or choose one from the gallery. */
export interface PicturePicker {
  /** The address of an upright copy within the limits, for `readLocalFile`; none when the user goes back. */
  pick(source: 'camera' | 'gallery', limits: PictureLimits): Promise<string | undefined>;
  /**
   * Ends as soon as the user has chosen: "several" is as many from the gallery as they like. Each picture is copied
   * when it is called, which takes a phone a second or more.
   */
  choose(source: 'camera' | 'gallery' | 'several', limits: PictureLimits): Promise<readonly (() => Promise<string>)[]>;
}

export const browserPicturePicker: PicturePicker = {
  async pick(source, limits) {
    const [copy] = await browserPicturePicker.choose(source, limits);
    return copy?.();
  },

  async choose(source, limits) {
    // Starts while the user chooses.
    const ready = [startCopier()];
    const files = await chooseFiles({ type: 'image/*', camera: source === 'camera', multiple: source === 'several' });
    if (files.length === 0) ready.pop()?.terminate();
    // A phone has no room for many large pictures at once.
    const oneByOne = inTurn();
    return files.map((file) => () => oneByOne(() => copyOf(file, limits, ready.pop() ?? startCopier())));
  },
};

async function copyOf(picture: File, limits: PictureLimits, worker: Worker): Promise<string> {
  const copy = await inBackground<CopyTask, Blob>(worker, { picture, limits }).catch((cause) => {
    // Such as a HEIC, in which some phones keep all that they take.
    throw new MessageError('Bu dosya fotoğraf olarak açılamadı. JPEG ya da PNG gerekiyor.', { cause });
  });
  return browserTemporaryFiles.write(copy);
}
