import type { Work } from '~/core/data/WorkInFlight';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { KeptPiece } from '~/features/providers/KeptWork';

/** A photo on its way from the phone to the server. */
export interface PhotoUpload extends Work {
  readonly photo: VehiclePhoto;
}

const PICTURE = 'picture';

export const PhotoUpload = {
  toKept({ uuid, photo }: PhotoUpload): KeptPiece {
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
