import { onlyObject, records } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { PartGroup } from '~/domain/entities/PartGroup';
import { SupplierCard, SupplierDirectory } from '~/domain/entities/SupplierCard';
import { SupplierOrder, SupplierOrderResult } from '~/domain/entities/SupplierOrder';
import { SupplierProductPage } from '~/domain/entities/SupplierProduct';
import { pageOf, replyOf } from '~/domain/entities/supplierJson';
import type { NewSupplierOrder, SupplierRepository } from '~/domain/repositories/SupplierRepository';
import { creates, sets } from './acts';
import { api } from './requests';

export class ApiSupplierRepository implements SupplierRepository {
  async search(query: string) {
    const { data } = replyOf(await api.get('/parts-suppliers/search', { q: query }));
    return records(data, PartGroup.fromJson);
  }

  async nearby() {
    return SupplierDirectory.fromReply(replyOf(await api.get('/parts-suppliers')));
  }

  async supplier(id: number) {
    const { data } = replyOf(await api.get(path`/parts-suppliers/${id}`));
    return SupplierCard.fromJson(onlyObject(data) ?? {});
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
    return SupplierOrderResult.fromReply(reply, 'Talebiniz gönderildi.');
  }

  async orders({ page, status }: { page: number; status: string }) {
    return pageOf(replyOf(await api.get('/supplier-orders', { status, page })), SupplierOrder.fromJson);
  }

  async order(id: number) {
    return SupplierOrder.fromReply(await api.get(path`/supplier-orders/${id}`));
  }

  async cancel(id: number) {
    const reply = await api.post(path`/supplier-orders/${id}/cancel`, undefined, sets);
    return SupplierOrderResult.fromReply(reply, 'Talep iptal edildi.');
  }

  async pickedUp(id: number) {
    const reply = await api.post(path`/supplier-orders/${id}/picked-up`, undefined, sets);
    return SupplierOrderResult.fromReply(reply, 'Teslim alındı olarak işaretlendi.');
  }
}
