import { MessageError } from '~/core/utils/errors';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { inspectCreative } from './inspectCreative';
import type { PickedCreative } from './purchaseExtras';

/** Lets the member choose a picture for an ad; none when he goes back. Fails when it is not fit for one. */
export async function pickCreative(): Promise<PickedCreative | undefined> {
  const path = await platform.picturePicker.pick('gallery', { quality: 88, maxWidth: 2160 });
  if (!path) return undefined;
  try {
    const picture = await readLocalFile(path);
    const { error, warning } = inspectCreative(new Uint8Array(await picture.arrayBuffer()));
    if (error) throw new MessageError(error);
    // The picker has made a JPEG of it, without a name.
    return { picture, name: 'reklam.jpg', warning };
  } finally {
    await platform.temporaryFiles.delete(path);
  }
}
