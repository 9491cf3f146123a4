import { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { WorkshopArchiveRepository } from '~/domain/repositories/WorkshopArchiveRepository';
import { readRecords } from './readRecords';
import { api, unlessMissing } from './requests';

const PHOTOS = '/photos';
const MESSAGES = '/customer-notifications';

export class ApiWorkshopArchiveRepository implements WorkshopArchiveRepository {
  getPhotos() {
    return unlessMissing(PHOTOS, () => readRecords(api.getList(PHOTOS), VehiclePhoto.fromJson));
  }

  getSentMessages() {
    return unlessMissing(MESSAGES, () => readRecords(api.getList(MESSAGES), CustomerNotification.fromJson));
  }
}
