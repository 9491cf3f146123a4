import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { CreateOptions } from './CreateOptions';

export interface PhotoRepository {
  /** Those of the order, else all of the vehicle's; none without either. */
  getPhotos(orderId?: string, options?: { vehicleId?: string }): Promise<VehiclePhoto[]>;
  /** Uploads a photo that lies on the phone, and gives it as the server keeps it. Any other comes back as it is. */
  addPhoto(photo: VehiclePhoto, options?: CreateOptions): Promise<VehiclePhoto>;
  deletePhoto(photoId: string): Promise<void>;
  /** Whether the customer sees a photo of an order. */
  setPhotoShareable(photoId: string, isShareable: boolean): Promise<void>;
  /** Puts two photos of an order side by side in the workshop's showcase. */
  pairPhotos(orderId: string, beforeId: string, afterId: string): Promise<void>;
  unpairPhotos(pairKey: string): Promise<void>;
}
