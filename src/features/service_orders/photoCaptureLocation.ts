import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

/** The page that takes photos for an order. */
export const photoCaptureLocation = ({ id, vehicleId }: Pick<ServiceOrder, 'id' | 'vehicleId'>): string =>
  `/photos/capture?${new URLSearchParams({ vehicleId, orderId: id })}`;
