import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { list, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import type { NewOrderOptions, ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { orderCreateOptions } from './orderCreateOptions';
import { api, quietly, unlessMissing } from './requests';

const PAYMENT = [
  'laborAmount',
  'partsAmount',
  'discountAmount',
  'paidAmount',
  'paymentStatus',
  'paymentMethod',
  'paymentNote',
] as const satisfies (keyof ServiceOrder)[];

/** The order as it stands now, with what was changed in the edited copy of `loaded`. */
function withChanges(current: ServiceOrder, loaded: ServiceOrder, edited: ServiceOrder): ServiceOrder {
  const changed = Object.entries(edited).filter(([field, value]) => value !== loaded[field as keyof ServiceOrder]);
  return { ...current, ...Object.fromEntries(changed) };
}

const isClosed = ({ status }: ServiceOrder) => status === 'delivered' || status === 'canceled';

export class ApiServiceOrderRepository implements ServiceOrderRepository {
  async getOrders(vehicleId?: string) {
    const orders = list(await api.get('/service-orders')).map(ServiceOrder.fromJson);
    return vehicleId === undefined ? orders : orders.filter((order) => order.vehicleId === vehicleId);
  }

  getOrder(id: string) {
    return quietly(() => this.findOrder(id));
  }

  findOrder(id: string) {
    return unlessMissing(id, () => this.#read(id));
  }

  async createOrder(order: ServiceOrder, options: NewOrderOptions = {}) {
    const { appointmentRequestId, idempotencyKey, intakeMetrics } = options;
    const request = appointmentRequestId && (parseInteger(appointmentRequestId) ?? appointmentRequestId);
    const body = { ...ServiceOrder.toCreateJson(order), appointment_request_id: request };
    const created = await api.post('/service-orders', body, orderCreateOptions(idempotencyKey, intakeMetrics));
    return ServiceOrder.fromJson(one(created));
  }

  async updateOrder(edited: ServiceOrder, loaded?: ServiceOrder) {
    const { id } = edited;
    const current = (await this.getOrder(id)) ?? loaded;
    const order = current && loaded ? withChanges(current, loaded, edited) : edited;
    const differs = (...fields: (keyof ServiceOrder)[]) =>
      !current || fields.some((field) => order[field] !== current[field]);

    await api.put(path`/service-orders/${id}`, ServiceOrder.toJson(order));
    if (differs('status') && order.status === 'delivered' && order.deliveredToName) {
      await api.put(path`/service-orders/${id}/delivery`, {
        delivered_to_name: order.deliveredToName,
        delivered_to_phone: order.deliveredToPhone ?? null,
        actual_delivery_at: IstanbulTime.toApiOrNull(order.actualDeliveryAt),
        delivery_note: order.deliveryNote ?? null,
      });
    } else if (differs('status')) {
      await api.put(path`/service-orders/${id}/status`, {
        status: ServiceOrderStatus[order.status].wire,
        estimated_delivery_at: IstanbulTime.toApiOrNull(order.estimatedDeliveryAt),
        reopen: (current && isClosed(current)) || undefined,
      });
    }
    if (differs(...PAYMENT)) {
      await api.put(path`/service-orders/${id}/payment`, {
        labor_amount: order.laborAmount,
        parts_amount: order.partsAmount,
        discount_amount: order.discountAmount,
        paid_amount: order.paidAmount,
        payment_status: PaymentStatus[order.paymentStatus].wire,
        payment_method: order.paymentMethod ? PaymentMethod[order.paymentMethod].wire : null,
        payment_note: order.paymentNote ?? null,
      });
    }
    if (differs('sharedHistoryExcluded')) {
      await api.put(path`/service-orders/${id}/shared-history`, {
        shared_history_excluded: order.sharedHistoryExcluded,
      });
    }
    if (differs('photoConsent')) {
      await api.put(path`/service-orders/${id}/photo-consent`, { photo_consent: order.photoConsent });
    }
    return this.#read(id);
  }

  async updateOrderStatus(id: string, status: ServiceOrderStatus, reopen: boolean) {
    const change = { status: ServiceOrderStatus[status].wire, reopen: reopen || undefined };
    return ServiceOrder.fromJson(one(await api.put(path`/service-orders/${id}/status`, change)));
  }

  async #read(id: string) {
    return ServiceOrder.fromJson(one(await api.get(path`/service-orders/${id}`)));
  }
}
