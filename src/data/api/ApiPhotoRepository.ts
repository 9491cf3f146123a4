/*
 * Reads and changes photographs over HTTP, kept in the album of a service order or of a vehicle.
 * Reading and uploading find their address through one helper, in which the order wins over the
 * vehicle; sharing, unpairing and deleting go by the id or key alone. Pairing confirms its result
 * by reading the order's album again.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { PhotoRepository } from '~/domain/repositories/PhotoRepository';
import { readLocalFile } from '~/platform/localFile';
import { removes, sets } from './acts';
import { creates } from './creates';
import { readList } from './readList';
import { api } from './requests';
import { takes } from './takes';

/**
 * An order id of '' counts as none, and the vehicle's album is taken.
 */
const albumOf = (orderId = '', vehicleId = '') =>
  orderId ? path`/service-orders/${orderId}/photos` : path`/vehicles/${vehicleId}/photos`;

export class ApiPhotoRepository implements PhotoRepository {
  async getPhotos(orderId?: string, { vehicleId }: { vehicleId?: string } = {}) {
    // With neither id there is no album to ask for, so no request is made.
    if (!orderId && !vehicleId) return [];
    return readList(await api.get(albumOf(orderId, vehicleId)), VehiclePhoto.fromJson);
  }

  async addPhoto(photo: VehiclePhoto, { idempotencyKey }: CreateOptions = {}) {
    // Without a local file there is nothing to upload, and the photograph comes back as it was
    // given.
    if (!photo.localPath) return photo;
    const form = new FormData();
    // On the phone it is called otherwise after each start, and a repeated upload has to be the same to the letter.
    form.append('file', await readLocalFile(photo.localPath), `${photo.id}.jpg`);
    form.append('category', PhotoCategory[photo.category].wire);
    form.append('caption', photo.caption ?? '');
    form.append('taken_at', IstanbulTime.toApi(photo.takenAt));
    // Form fields are text, hence '1' and '0'; a photograph outside an order goes without the
    // flag.
    if (photo.serviceOrderId) form.append('is_shareable', photo.isShareable ? '1' : '0');
    const album = albumOf(photo.serviceOrderId, photo.vehicleId);
    return VehiclePhoto.fromJson(one(await api.post(album, form, creates(idempotencyKey))));
  }

  async deletePhoto(photoId: string) {
    await api.delete(path`/photos/${photoId}`, undefined, removes);
  }

  async setPhotoShareable(photoId: string, isShareable: boolean) {
    await api.put(path`/photos/${photoId}/share`, { is_shareable: isShareable }, sets);
  }

  async pairPhotos(orderId: string, beforeId: string, afterId: string) {
    const pair = {
      before_photo_id: parseInteger(beforeId) ?? beforeId,
      after_photo_id: parseInteger(afterId) ?? afterId,
    };
    const isPaired = async () => {
      const photos = await this.getPhotos(orderId);
      // A photograph that is not in the album gives undefined. Two missing ones would be equal, so
      // equality alone does not prove a pair.
      const [before, after] = [beforeId, afterId].map((wanted) => photos.find(({ id }) => id === wanted)?.pairKey);
      return before !== undefined && before === after;
    };
    await api.post('/photos/pair', pair, takes(isPaired));
  }

  async unpairPhotos(pairKey: string) {
    await api.delete(path`/photos/pair/${pairKey}`, undefined, removes);
  }
}
