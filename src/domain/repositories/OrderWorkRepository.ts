import type { DeliveryReadiness } from '~/domain/entities/DeliveryReadiness';
import type { MeasurementValue } from '~/domain/entities/MeasurementValue';
import type { OrderProfitability } from '~/domain/entities/OrderProfitability';
import type { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import type { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';

export interface NewWorkItem {
  readonly name: string;
  readonly quantity: number;
  readonly unitPrice?: number;
  readonly catalogEntryId?: string;
}

/** The priced work of an order, and what it comes to. */
export interface OrderWorkRepository {
  getWorkItems(orderId: string): Promise<OrderWorkItem[]>;
  addWorkItem(orderId: string, item: NewWorkItem, known?: readonly OrderWorkItem[]): Promise<OrderWorkItem>;
  /** Changes what is given; the measurements replace those that the item has. */
  updateWorkItem(
    itemId: string,
    changes: { status?: string; measurements?: readonly MeasurementValue[] },
  ): Promise<OrderWorkItem>;
  /** Makes the sum of the work items the order's labour amount, and gives it. */
  applyWorkTotal(orderId: string): Promise<number>;
  /** The server keeps no such list yet: always empty. */
  getRecentWorkItemNames(): Promise<string[]>;
  getWorkCatalog(): Promise<WorkCatalogEntry[]>;
  getProfitability(orderId: string): Promise<OrderProfitability>;
  getDeliveryReadiness(orderId: string): Promise<DeliveryReadiness>;
}
