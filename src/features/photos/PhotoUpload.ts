import { MessageError } from '~/core/utils/errors';
import type { Work } from '~/data/WorkInFlight';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { KeptPiece } from '~/features/kept/KeptWork';

/** A photo on its way from the phone to the server. */
export interface PhotoUpload extends Work {
  /** Has no `localPath` before the file that was chosen for it has been read. */
  readonly photo: VehiclePhoto;
  /** That path, while it is awaited. */
  readonly reading?: Promise<string>;
}

const PICTURE = 'picture';
const NEVER_READ = 'Fotoğraf okunmadan uygulama kapandı. Yeniden çekmek ya da seçmek gerekiyor.';

export const PhotoUpload = {
  /** With its picture. */
  async read({ uuid, photo, reading }: PhotoUpload): Promise<PhotoUpload> {
    const localPath = photo.localPath ?? (await reading);
    if (!localPath) throw new MessageError(NEVER_READ);
    return { uuid, photo: { ...photo, localPath } };
  },

  toKept({ uuid, photo, reading }: PhotoUpload): KeptPiece | undefined {
    // Its file could not be read. The member has heard of that by now: the next start has nothing to send, nor to say.
    if (!photo.localPath && !reading) return undefined;
    const record = {
      id: photo.id,
      vehicle_id: photo.vehicleId,
      service_order_id: photo.serviceOrderId,
      category: PhotoCategory[photo.category].wire,
      caption: photo.caption,
      taken_at: photo.takenAt,
      uploaded_by_user_id: photo.uploadedBy,
      is_shareable: photo.isShareable,
    };
    return { uuid, record, photos: new Map(photo.localPath ? [[PICTURE, photo.localPath]] : []) };
  },

  fromKept: ({ uuid, record, photos }: KeptPiece): PhotoUpload => ({
    uuid,
    photo: { ...VehiclePhoto.fromJson(record), localPath: photos.get(PICTURE), syncStatus: 'localOnly' },
  }),
};
