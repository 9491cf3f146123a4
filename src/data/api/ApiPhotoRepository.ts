import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { list, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { PhotoRepository } from '~/domain/repositories/PhotoRepository';
import { readLocalFile } from '~/platform/localFile';
import { DioClient } from './DioClient';

const albumOf = (orderId = '', vehicleId = '') =>
  orderId ? path`/service-orders/${orderId}/photos` : path`/vehicles/${vehicleId}/photos`;

export class ApiPhotoRepository implements PhotoRepository {
  async getPhotos(orderId?: string, { vehicleId }: { vehicleId?: string } = {}) {
    if (!orderId && !vehicleId) return [];
    const { data } = await DioClient.instance.dio.get(albumOf(orderId, vehicleId));
    return list(data).map(VehiclePhoto.fromJson);
  }

  async addPhoto(photo: VehiclePhoto) {
    if (!photo.localPath) return photo;
    const form = new FormData();
    form.append('file', await readLocalFile(photo.localPath));
    form.append('category', PhotoCategory[photo.category].wire);
    form.append('caption', photo.caption ?? '');
    form.append('taken_at', IstanbulTime.toApi(photo.takenAt));
    if (photo.serviceOrderId) form.append('is_shareable', photo.isShareable ? '1' : '0');
    const { data } = await DioClient.instance.dio.post(albumOf(photo.serviceOrderId, photo.vehicleId), form);
    return VehiclePhoto.fromJson(one(data));
  }

  async deletePhoto(photoId: string) {
    await DioClient.instance.dio.delete(path`/photos/${photoId}`);
  }

  async setPhotoShareable(photoId: string, isShareable: boolean) {
    await DioClient.instance.dio.put(path`/photos/${photoId}/share`, { is_shareable: isShareable });
  }

  async pairPhotos(beforeId: string, afterId: string) {
    await DioClient.instance.dio.post('/photos/pair', {
      before_photo_id: parseInteger(beforeId) ?? beforeId,
      after_photo_id: parseInteger(afterId) ?? afterId,
    });
  }

  async unpairPhotos(pairKey: string) {
    await DioClient.instance.dio.delete(path`/photos/pair/${pairKey}`);
  }
}
