/*
 * Reads products, orders and devices as lists of entities and places new orders. Lists go through
 * `readList` with the parser of their entity, while a new order is mapped by hand to the field
 * names of the server and its reply parsed like a listed order.
 */
import { one, parseInteger } from '~/core/utils/json';
import { BusinessDevice } from '~/domain/entities/BusinessDevice';
import { HardwareOrder } from '~/domain/entities/HardwareOrder';
import { HardwareProduct } from '~/domain/entities/HardwareProduct';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { HardwareRepository, NewHardwareOrder } from '~/domain/repositories/HardwareRepository';
import { creates } from './creates';
import { readList } from './readList';
import { api } from './requests';

export class ApiHardwareRepository implements HardwareRepository {
  async getProducts() {
    const products = readList(await api.get('/hardware/products'), HardwareProduct.fromJson);
    return products.filter(({ isActive }) => isActive);
  }

  async getOrders() {
    return readList(await api.get('/hardware/orders'), HardwareOrder.fromJson);
  }

  async getDevices() {
    return readList(await api.get('/hardware/devices'), BusinessDevice.fromJson);
  }

  async createOrder(
    { productId, quantity, shippingName, shippingPhone, shippingAddress, note }: NewHardwareOrder,
    { idempotencyKey }: CreateOptions = {},
  ) {
    // '2' is sent as the number 2, while 'stand-2' cannot be parsed and stays text. Fields left
    // out become null, since undefined would vanish from the JSON and the server would not see
    // them as empty.
    const order = {
      product_id: parseInteger(productId) ?? productId,
      quantity,
      shipping_name: shippingName ?? null,
      shipping_phone: shippingPhone ?? null,
      shipping_address: shippingAddress ?? null,
      note: note ?? null,
    };
    return HardwareOrder.fromJson(one(await api.post('/hardware/orders', order, creates(idempotencyKey))));
  }
}
