import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** The usual next stage of the work, for moving an order on with one gesture. Who waits is moved on by hand. */
const next: Partial<Record<ServiceOrderStatus, ServiceOrderStatus>> = {
  received: 'inspection',
  inspection: 'inProgress',
  waitingParts: 'inProgress',
  inProgress: 'ready',
  ready: 'delivered',
};

export const nextOrderStatus = (status: ServiceOrderStatus): ServiceOrderStatus | undefined => next[status];
