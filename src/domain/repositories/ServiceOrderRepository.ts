import type { KnownVersions } from '~/core/data/KnownVersions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

export interface NewOrderOptions {
  /** The customer's request that the order comes from. */
  readonly appointmentRequestId?: string;
  readonly idempotencyKey?: string;
  /** How long the intake took, step by step. */
  readonly intakeMetrics?: string;
}

export interface ServiceOrderRepository {
  /** Of one vehicle, or all. `begin` gets the first of all orders while the others are still being read. */
  getOrders(vehicleId?: string, begin?: (first: ServiceOrder[]) => void): Promise<ServiceOrder[]>;
  /** None on any failure. */
  getOrder(id: string): Promise<ServiceOrder | undefined>;
  /** None only when the workshop has no such order. */
  findOrder(id: string): Promise<ServiceOrder | undefined>;
  createOrder(order: ServiceOrder, options?: NewOrderOptions): Promise<ServiceOrder>;
  /**
   * Saves an edited order: only what was changed is written, and what colleagues have done meanwhile stays.
   * Returns the order as it is then. When it can't be read to begin with, nothing is written.
   */
  updateOrder(edited: ServiceOrder, known: KnownVersions<ServiceOrder>): Promise<ServiceOrder>;
  /** Saves what depends on how the order stands: `edit` gets it, and may refuse by an error. */
  changeOrder(id: string, edit: (current: ServiceOrder) => ServiceOrder): Promise<ServiceOrder>;
  /** `reopen` has to be true to take a delivered or canceled order back to work. */
  updateOrderStatus(id: string, status: ServiceOrderStatus, reopen: boolean): Promise<ServiceOrder>;
}
