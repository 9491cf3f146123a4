import { type FutureProvider, family } from '~/core/container';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { workshopData } from './serverData';

/** Of the order, else of the vehicle. */
export const photosProvider: (of: { orderId?: string; vehicleId?: string }) => FutureProvider<VehiclePhoto[]> = family(
  ({ orderId, vehicleId }) =>
    workshopData('photos', photoRepositoryProvider, (photos) => photos.getPhotos(orderId, { vehicleId }), []),
);
