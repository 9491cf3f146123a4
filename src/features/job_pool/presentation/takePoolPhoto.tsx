/*
 * Gets a photo from the camera or the gallery, has the member mark it in the editor, and returns
 * the newly processed picture instead of the picked one. Going back at any stage gives undefined
 * and skips the later ones.
 */
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import { type AppContext, useLayer } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { ListTile } from '~/ui/ListTile';
import { showAppSheet } from '~/ui/showAppSheet';
import type { JobPoolPhotoEditResult } from '../JobPoolPhotoEditResult';
import { plateSearch } from '../plateSearch';
import { processJobPoolPhoto } from '../processJobPoolPhoto';
import { JobPoolPhotoEditor } from './JobPoolPhotoEditor';

type Source = 'camera' | 'gallery';

/**
 * Given to the picker, so the plate search, the editor and the processing all work on the same
 * picture that it returns.
 */
const LIMITS = { quality: 88, maxWidth: 1920 };

async function pick(context: AppContext): Promise<Blob | undefined> {
  const source = await showAppSheet<Source>(context, <Sources />);
  if (!source) return undefined;
  const address = await attempt(() => platform.picturePicker.pick(source, LIMITS), 'No photo for the pool: ');
  if (!address) return undefined;
  // The temporary file goes whether or not it could be read. Its deletion is not waited for.
  return readLocalFile(address).finally(() => void platform.temporaryFiles.delete(address));
}

/** A photo on which others see no more than the member lets them; none when the member goes back. */
export async function takePoolPhoto(context: AppContext, onMarked: () => void): Promise<Blob | undefined> {
  const picture = await pick(context);
  if (!picture) return undefined;
  const editor = <JobPoolPhotoEditor picture={picture} findPlates={plateSearch(picture)} />;
  const marks = await context.router.show<JobPoolPhotoEditResult>(editor);
  // The page may have gone while the editor was open, and then neither the callback nor the
  // processing runs.
  if (!marks || !context.mounted) return undefined;
  // Called before the processing, so the caller knows that a photo is coming while it is still
  // being made. If the processing fails, the promise rejects.
  onMarked();
  return (await processJobPoolPhoto(picture, marks)).bytes;
}

function Sources() {
  const { close } = useLayer<Source>();
  return (
    <AppSheetBody title="Fotoğraf ekle">
      <ListTile icon={photoCamera} title="Kamera" onTap={() => close('camera')} />
      <ListTile icon={photoLibrary} title="Galeri" onTap={() => close('gallery')} />
    </AppSheetBody>
  );
}
