/*
 * Reads products, orders and devices, and places orders for one product each, in some quantity.
 * The shipping fields and the note may be left out.
 */
import type { BusinessDevice } from '~/domain/entities/BusinessDevice';
import type { HardwareOrder } from '~/domain/entities/HardwareOrder';
import type { HardwareProduct } from '~/domain/entities/HardwareProduct';
import type { CreateOptions } from './CreateOptions';

export interface NewHardwareOrder {
  readonly productId: string;
  readonly quantity: number;
  readonly shippingName?: string;
  readonly shippingPhone?: string;
  readonly shippingAddress?: string;
  readonly note?: string;
}

export interface HardwareRepository {
  /** What is on sale now. */
  getProducts(): Promise<HardwareProduct[]>;
  getOrders(): Promise<HardwareOrder[]>;
  getDevices(): Promise<BusinessDevice[]>;
  /**
   * A repeated attempt at the same order keeps its `idempotencyKey`; a new key would make it look
   * like another order.
   */
  createOrder(order: NewHardwareOrder, options?: CreateOptions): Promise<HardwareOrder>;
}
