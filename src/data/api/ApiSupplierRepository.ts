import { FormatError } from '~/core/utils/errors';
import { dataObject, dataOf, records, replyOf } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { PartGroup } from '~/domain/entities/PartGroup';
import { SupplierCard, SupplierDirectory } from '~/domain/entities/SupplierCard';
import { SupplierOrder, SupplierOrderResult } from '~/domain/entities/SupplierOrder';
import { SupplierProductPage } from '~/domain/entities/SupplierProduct';
import { pageOf } from '~/domain/entities/supplierJson';
import type {
  NewSupplierOrder,
  SupplierOrderFilter,
  SupplierRepository,
} from '~/domain/repositories/SupplierRepository';
import { creates } from './creates';
import { api } from './requests';
import { takes } from './takes';

const fetchOrder = (id: number) => api.get(path`/supplier-orders/${id}`);

const stepTo = (status: string, id: number) =>
  takes(async () => {
    const now = await fetchOrder(id);
    return SupplierOrder.fromReply(now).status === status && now;
  });

export class ApiSupplierRepository implements SupplierRepository {
  async search(query: string) {
    return records(dataOf(await api.get('/parts-suppliers/search', { q: query })), PartGroup.fromJson);
  }

  async nearby() {
    return SupplierDirectory.fromReply(replyOf(await api.get('/parts-suppliers')));
  }

  async supplier(id: number) {
    return SupplierCard.fromJson(dataObject(await api.get(path`/parts-suppliers/${id}`)));
  }

  async products(supplierId: number, { page, query }: { page: number; query: string }) {
    const params = { q: query.trim() || undefined, page };
    return SupplierProductPage.fromReply(replyOf(await api.get(path`/parts-suppliers/${supplierId}/products`, params)));
  }

  async createOrder({ supplierId, paymentMethod, note, lines }: NewSupplierOrder, idempotencyKey: string) {
    const order = {
      supplier_id: supplierId,
      payment_method: paymentMethod,
      note: note.trim() || undefined,
      items: lines.map(({ productId, quantity }) => ({ product_id: productId, quantity })),
    };
    const reply = await api.post('/supplier-orders', order, creates(idempotencyKey));
    const result = SupplierOrderResult.fromReply(reply, 'Talebiniz gönderildi.');
    if (!result.order.id) throw new FormatError('the reply lacks its order');
    return result;
  }

  async orders({ page, status }: { page: number; status: SupplierOrderFilter }) {
    return pageOf(replyOf(await api.get('/supplier-orders', { status, page })), SupplierOrder.fromJson);
  }

  async order(id: number) {
    return SupplierOrder.fromReply(await fetchOrder(id));
  }

  async cancel(id: number) {
    const reply = await api.post(path`/supplier-orders/${id}/cancel`, undefined, stepTo('cancelled', id));
    return SupplierOrderResult.fromReply(reply, 'Talep iptal edildi.');
  }

  async pickedUp(id: number) {
    const reply = await api.post(path`/supplier-orders/${id}/picked-up`, undefined, stepTo('picked_up', id));
    return SupplierOrderResult.fromReply(reply, 'Teslim alındı olarak işaretlendi.');
  }
}
