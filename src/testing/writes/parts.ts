import { ApiPartRequestsRepository } from '~/data/api/ApiPartRequestsRepository';
import { ApiSupplierRepository } from '~/data/api/ApiSupplierRepository';
import type { World } from '../../../backend/world';
import type { Writes } from './Writes';

const board = new ApiPartRequestsRepository();
const suppliers = new ApiSupplierRepository();

const orderAt = (status: string, { supplierOrders }: World) =>
  supplierOrders.find((order) => order.status === status)!.id;

function orderParts({ supplierProducts }: World) {
  const { id: productId, supplier_id: supplierId } = supplierProducts.find(({ stock_qty }) => stock_qty > 0)!;
  const order = { supplierId, paymentMethod: 'cash', note: '', lines: [{ productId, quantity: 1 }] } as const;
  return suppliers.createOrder(order, 'k');
}

export const writes: Writes = {
  creates: {
    'SupplierRepository.createOrder': orderParts,
  },
  takes: {
    'SupplierRepository.cancel': (world) => suppliers.cancel(orderAt('submitted', world)),
    'SupplierRepository.pickedUp': (world) => suppliers.pickedUp(orderAt('ready', world)),
    'PartRequestsRepository.create': () =>
      board.create({ brand: 'Vespa', model: '', partName: 'Gaz teli', note: '' }, []),
    'PartRequestsRepository.reply': () => board.reply(1, ''),
    'PartRequestsRepository.close': () => board.close(3),
  },
};
