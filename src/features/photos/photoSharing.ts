import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

/** Papers show personal data, and what belongs to no order has no customer to show it to. */
export const canTogglePhotoShare = ({ serviceOrderId, category }: VehiclePhoto): boolean =>
  Boolean(serviceOrderId) && category !== 'document';

/** Whether it stands on the page on which the customer follows the order. */
export const photoVisibleToCustomer = (photo: VehiclePhoto): boolean => photo.isShareable && canTogglePhotoShare(photo);
