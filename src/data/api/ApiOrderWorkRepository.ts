/*
 * Covers the part of an order that concerns its work: items, catalogue, labour total,
 * profitability and readiness for delivery. Answers are unwrapped to plain objects and then built
 * into entities, and nothing is stored in between. ApiOrderOpsRepository sends the same requests
 * to the same addresses, so a change to a path or field name concerns both classes.
 */
import { dataOf, decimal, listOf, one, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { DeliveryReadiness } from '~/domain/entities/DeliveryReadiness';
import { MeasurementValue } from '~/domain/entities/MeasurementValue';
import { OrderProfitability } from '~/domain/entities/OrderProfitability';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import type { NewWorkItem, OrderWorkRepository } from '~/domain/repositories/OrderWorkRepository';
import { edits, sets } from './acts';
import { addedTo } from './addedTo';
import { api, ops } from './requests';
import { takes } from './takes';

/**
 * The filter comes before the mapping, so each fromJson below can count on getting an object.
 */
const objects = (body: unknown) => listOf(dataOf(body), onlyObject);

export class ApiOrderWorkRepository implements OrderWorkRepository {
  async getWorkItems(orderId: string) {
    return objects(await api.get(path`/service-orders/${orderId}/work-items`)).map(OrderWorkItem.fromJson);
  }

  async addWorkItem(
    orderId: string,
    { name, quantity, unitPrice, catalogEntryId = '' }: NewWorkItem,
    known?: readonly OrderWorkItem[],
  ) {
    // Undefined fields vanish from the JSON. That lets catalogue work go without a name or price,
    // while a unit price of 0 is still sent.
    const item = {
      work_catalog_item_id: parseInteger(catalogEntryId),
      name: name || undefined,
      quantity,
      unit_price: unitPrice,
    };
    // Posting and looking up share this address: the list that receives the new item is also the
    // one searched for its name.
    const items = path`/service-orders/${orderId}/work-items`;
    const find = addedTo(items, known, (stored) => stored.name === name);
    return OrderWorkItem.fromJson(one(await api.post(items, item, takes(find))));
  }

  async updateWorkItem(
    itemId: string,
    { status, measurements }: { status?: string; measurements?: readonly MeasurementValue[] },
  ) {
    // Measurements are converted only when given, so an omitted list leaves the stored ones alone
    // and an empty list removes them.
    const changes = { status, measurements: measurements?.map(MeasurementValue.toJson) };
    return OrderWorkItem.fromJson(one(await api.put(path`/work-items/${itemId}`, changes, edits)));
  }

  /**
   * The sum is made by the server; only labor_amount is read from the answer, with 0 in place of
   * an unreadable value.
   */
  async applyWorkTotal(orderId: string) {
    return (
      decimal(one(await api.post(path`/service-orders/${orderId}/apply-work-total`, undefined, sets)).labor_amount) ?? 0
    );
  }

  async getRecentWorkItemNames() {
    return [];
  }

  async getWorkCatalog() {
    return objects(await api.get('/work-catalog')).map(WorkCatalogEntry.fromJson);
  }

  /**
   * The one request here that goes through ops, where a refusal is put into words for the user.
   */
  async getProfitability(orderId: string) {
    return OrderProfitability.fromJson(one(await ops.get(path`/service-orders/${orderId}/profitability`)));
  }

  async getDeliveryReadiness(orderId: string) {
    return DeliveryReadiness.fromJson(one(await api.get(path`/service-orders/${orderId}/delivery-readiness`)));
  }
}
