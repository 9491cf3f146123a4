import { dataOf, decimal, listOf, one, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { DeliveryReadiness } from '~/domain/entities/DeliveryReadiness';
import { MeasurementValue } from '~/domain/entities/MeasurementValue';
import { OrderProfitability } from '~/domain/entities/OrderProfitability';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { NewWorkItem, OrderWorkRepository } from '~/domain/repositories/OrderWorkRepository';
import { creates, sets, unlooked } from './acts';
import { api, ops } from './requests';

const objects = (body: unknown) => listOf(dataOf(body), onlyObject);

export class ApiOrderWorkRepository implements OrderWorkRepository {
  async getWorkItems(orderId: string) {
    return objects(await api.get(path`/service-orders/${orderId}/work-items`)).map(OrderWorkItem.fromJson);
  }

  async addWorkItem(
    orderId: string,
    { name, quantity, unitPrice, catalogEntryId = '' }: NewWorkItem,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const item = {
      work_catalog_item_id: parseInteger(catalogEntryId),
      name: name || undefined,
      quantity,
      unit_price: unitPrice,
    };
    const added = await api.post(path`/service-orders/${orderId}/work-items`, item, creates(idempotencyKey));
    return OrderWorkItem.fromJson(one(added));
  }

  async updateWorkItem(
    itemId: string,
    { status, measurements }: { status?: string; measurements?: readonly MeasurementValue[] },
  ) {
    const changes = { status, measurements: measurements?.map(MeasurementValue.toJson) };
    return OrderWorkItem.fromJson(one(await api.put(path`/work-items/${itemId}`, changes, unlooked)));
  }

  async applyWorkTotal(orderId: string) {
    return decimal(
      one(await api.post(path`/service-orders/${orderId}/apply-work-total`, undefined, sets)).labor_amount,
    );
  }

  async getRecentWorkItemNames() {
    return [];
  }

  async getWorkCatalog() {
    return objects(await api.get('/work-catalog')).map(WorkCatalogEntry.fromJson);
  }

  async getProfitability(orderId: string) {
    return OrderProfitability.fromJson(one(await ops.get(path`/service-orders/${orderId}/profitability`)));
  }

  async getDeliveryReadiness(orderId: string) {
    return DeliveryReadiness.fromJson(one(await api.get(path`/service-orders/${orderId}/delivery-readiness`)));
  }
}
