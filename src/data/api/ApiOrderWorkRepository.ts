import { FormatError } from '~/core/utils/errors';
import { decimal, type JsonObject, listOf, one, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { DeliveryReadiness } from '~/domain/entities/DeliveryReadiness';
import { MeasurementValue } from '~/domain/entities/MeasurementValue';
import { OrderProfitability } from '~/domain/entities/OrderProfitability';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import type { NewWorkItem, OrderWorkRepository } from '~/domain/repositories/OrderWorkRepository';
import { DioClient } from './DioClient';
import { ops } from './ops';

/** The objects under "data", if any. A page in place of JSON, such as a hotel's sign-in, must not pass for "no work". */
function objects(body: unknown): JsonObject[] {
  if (typeof body === 'string') throw new FormatError('JSON was expected');
  return listOf(onlyObject(body)?.data, onlyObject);
}

export class ApiOrderWorkRepository implements OrderWorkRepository {
  async getWorkItems(orderId: string) {
    const { data } = await DioClient.instance.dio.get(path`/service-orders/${orderId}/work-items`);
    return objects(data).map(OrderWorkItem.fromJson);
  }

  async addWorkItem(orderId: string, { name, quantity, unitPrice, catalogEntryId = '' }: NewWorkItem) {
    const { data } = await DioClient.instance.dio.post(path`/service-orders/${orderId}/work-items`, {
      work_catalog_item_id: parseInteger(catalogEntryId),
      name: name || undefined,
      quantity,
      unit_price: unitPrice,
    });
    return OrderWorkItem.fromJson(one(data));
  }

  async updateWorkItem(
    itemId: string,
    { status, measurements }: { status?: string; measurements?: readonly MeasurementValue[] },
  ) {
    const changes = { status, measurements: measurements?.map(MeasurementValue.toJson) };
    const { data } = await DioClient.instance.dio.put(path`/work-items/${itemId}`, changes);
    return OrderWorkItem.fromJson(one(data));
  }

  async applyWorkTotal(orderId: string) {
    const { data } = await DioClient.instance.dio.post(path`/service-orders/${orderId}/apply-work-total`);
    return decimal(one(data).labor_amount);
  }

  async getRecentWorkItemNames() {
    return [];
  }

  async getWorkCatalog() {
    const { data } = await DioClient.instance.dio.get('/work-catalog');
    return objects(data).map(WorkCatalogEntry.fromJson);
  }

  async getProfitability(orderId: string) {
    return OrderProfitability.fromJson(one(await ops.get(path`/service-orders/${orderId}/profitability`)));
  }

  async getDeliveryReadiness(orderId: string) {
    const { data } = await DioClient.instance.dio.get(path`/service-orders/${orderId}/delivery-readiness`);
    return DeliveryReadiness.fromJson(one(data));
  }
}
