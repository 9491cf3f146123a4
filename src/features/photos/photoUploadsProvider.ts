import { provider } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { attempt } from '~/core/utils/attempt';
import { whenIdle } from '~/core/utils/idle';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { memberWork } from '~/features/kept/memberWork';
import { platform } from '~/platform';
import { showAppSnack } from '~/ui/showAppSnack';
import { keptPhotosProvider } from './keptPhotosProvider';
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
    const member = ref.read(memberProvider);
    const kept = ref.read(keptPhotosProvider);
    const messenger = ref.read(snackMessengerProvider);
    const photos = ref.read(photoRepositoryProvider);
    return {
      store: {
        load: async () => {
          const left = member && (await attempt(() => kept.load(member), '[PhotoUploads] okunamadı: '));
          return (left || []).map(PhotoUpload.fromKept);
        },
        save: async (upload) => {
          if (!member) return;
          // Of one without a picture, the member has heard by now: the next start has nothing to send, nor to say.
          if (PhotoUpload.isLost(upload)) await kept.delete(member, upload.uuid);
          else await kept.save(member, PhotoUpload.toKept(upload));
        },
        delete: async ({ uuid, photo }) => {
          if (photo.localPath) await platform.temporaryFiles.delete(photo.localPath);
          if (member) await kept.delete(member, uuid);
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
