import type { PartGroup } from '../entities/PartGroup';
import type { SupplierCard, SupplierDirectory } from '../entities/SupplierCard';
import type { SupplierOrder, SupplierOrderPage, SupplierOrderResult } from '../entities/SupplierOrder';
import type { SupplierProductPage } from '../entities/SupplierProduct';
import type { SupplierPaymentMethod } from '../enums/supplierOrderStates';

export interface SupplierOrderLine {
  readonly productId: number;
  readonly quantity: number;
}

export interface NewSupplierOrder {
  readonly supplierId: number;
  readonly paymentMethod: SupplierPaymentMethod;
  readonly note: string;
  readonly lines: readonly SupplierOrderLine[];
}

/** By whether an order is over. */
export type SupplierOrderFilter = 'open' | 'closed' | 'all';

/**
 * Parts suppliers, what they sell, and what the workshop has ordered there. Every failure reaches the caller as it is.
 */
export interface SupplierRepository {
  /** A part, by its number or name, at all suppliers near the workshop. */
  search(query: string): Promise<PartGroup[]>;
  nearby(): Promise<SupplierDirectory>;
  supplier(id: number): Promise<SupplierCard>;
  products(supplierId: number, options: { page: number; query: string }): Promise<SupplierProductPage>;
  /** The key makes a repeated request give the order that was made the first time. */
  createOrder(order: NewSupplierOrder, idempotencyKey: string): Promise<SupplierOrderResult>;
  orders(options: { page: number; status: SupplierOrderFilter }): Promise<SupplierOrderPage>;
  order(id: number): Promise<SupplierOrder>;
  cancel(id: number): Promise<SupplierOrderResult>;
  pickedUp(id: number): Promise<SupplierOrderResult>;
}
