import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

/** What the workshop has gathered over the years. Each list is none where the server does not offer it. */
export interface WorkshopArchiveRepository {
  getPhotos(): Promise<VehiclePhoto[] | undefined>;
  /** To customers, about any order. */
  getSentMessages(): Promise<CustomerNotification[] | undefined>;
}
