import { provider } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { whenIdle } from '~/core/utils/idle';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { keptStore } from '~/features/kept/keptStore';
import { memberWork } from '~/features/kept/memberWork';
import { platform } from '~/platform';
import { showAppSnack } from '~/ui/showAppSnack';
import { PhotoUpload } from './PhotoUpload';
import { photoQueue } from './photoQueue';

const NOT_SENT =
  'Bazı fotoğraflar yüklenemedi; bu telefonda duruyor. «Fotoğraf Ekle» sayfasını açınca yeniden gönderilir.';
const NOT_KEPT =
  'Bazı fotoğraflar yüklenemedi, telefona da kaydedilemedi. Uygulamayı kapatmayın; «Fotoğraf Ekle» sayfasını açınca yeniden gönderilir.';
const NOT_READ = 'Bazı fotoğraflar okunamadı. «Fotoğraf Ekle» sayfasından yeniden ekleyin.';

function unsentText({ photo, unkept }: PhotoUpload): string {
  if (!photo.localPath) return NOT_READ;
  return unkept ? NOT_KEPT : NOT_SENT;
}

/** The photos that the member has taken and the server does not have yet. */
export const photoUploadsProvider = memberWork<PhotoUpload, VehiclePhoto>(
  'photoUploads',
  (ref) => {
    const store = keptStore(ref, 'photo-uploads', PhotoUpload);
    const messenger = ref.read(snackMessengerProvider);
    const photos = ref.read(photoRepositoryProvider);
    return {
      store: {
        ...store,
        delete: async (upload) => {
          if (upload.photo.localPath) await platform.temporaryFiles.delete(upload.photo.localPath);
          await store.delete(upload);
        },
      },
      unsentIn: () => ['fotoğraf', 1],
      send: async (upload, note) => {
        const { uuid, photo } = await PhotoUpload.read(upload).catch(async (error) => {
          await note({ uuid: upload.uuid, photo: upload.photo });
          throw error;
        });
        await note({ uuid, photo });
        return photos.addPhoto(photo, { idempotencyKey: uuid });
      },
      // First the message, then what it changes: in one go, they would hold up whoever takes the next.
      onSent: () => whenIdle(() => ref.mounted && bumpDataVersionRef(ref)),
      onFailedUnseen: (_, upload) => showAppSnack({ messenger }, unsentText(upload), 'error'),
    };
  },
  (uploads, { container }) => void uploads.loaded.then(() => uploads.mounted && container.read(photoQueueProvider)),
);

/** Begins with the uploads themselves, so that what was left goes on without a page. */
export const photoQueueProvider = provider((ref) => photoQueue(ref, ref.watch(photoUploadsProvider.controller)), {
  name: 'photoQueue',
});
