import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { filledText, isTrue, type JsonObject, moment, sentText, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { PhotoSyncStatus } from '~/domain/enums/PhotoSyncStatus';

export interface VehiclePhoto {
  readonly id: string;
  readonly vehicleId: string;
  readonly serviceOrderId?: string;
  /** Where the picture lies on the phone until it is uploaded. */
  readonly localPath?: string;
  readonly url?: string;
  readonly thumbUrl?: string;
  readonly category: PhotoCategory;
  /** Shared by the photos of one spot before and after the repair. */
  readonly pairKey?: string;
  readonly caption?: string;
  readonly takenAt: Moment;
  /** A user id from the server; a full name while the photo is only on the phone. */
  readonly uploadedBy: string;
  readonly syncStatus: PhotoSyncStatus;
  /** May be shown to the customer. */
  readonly isShareable: boolean;
}

export const VehiclePhoto = {
  fromJson: (json: JsonObject): VehiclePhoto => ({
    id: text(json.id),
    vehicleId: text(json.vehicle_id),
    serviceOrderId: filledText(json.service_order_id),
    url: sentText(json.url),
    thumbUrl: sentText(json.thumb_url),
    category: readEnum(PhotoCategory, json.category, 'other'),
    pairKey: sentText(json.pair_key),
    caption: sentText(json.caption),
    takenAt: moment(json.taken_at) ?? AppClock.now(),
    uploadedBy: text(json.uploaded_by_user_id),
    syncStatus: 'synced',
    isShareable: isTrue(json.is_shareable),
  }),
};
