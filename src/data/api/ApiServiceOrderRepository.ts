import { checkStep } from '~/core/data/checkStep';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { writeOnTop } from '~/core/network/repeatLost';
import { FormatError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { isObject, type JsonObject, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { asTold } from '~/domain/changes/asTold';
import { differences, withChanges } from '~/domain/changes/withChanges';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import type { NewOrderOptions, ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { edits } from './acts';
import { orderCreateOptions } from './orderCreateOptions';
import { readRecords } from './readRecords';
import { api, quietly, unlessMissing } from './requests';

/** What has a request of its own, besides the status. */
const toPaymentJson = (order: ServiceOrder): JsonObject => ({
  labor_amount: order.laborAmount,
  parts_amount: order.partsAmount,
  discount_amount: order.discountAmount,
  paid_amount: order.paidAmount,
  payment_status: PaymentStatus[order.paymentStatus].wire,
  payment_method: order.paymentMethod ? PaymentMethod[order.paymentMethod].wire : null,
  payment_note: order.paymentNote ?? null,
});

/** What is entered on the way to another status. */
const DELIVERY = ['status', 'deliveredToName', 'deliveredToPhone', 'actualDeliveryAt', 'deliveryNote'] as const;

export class ApiServiceOrderRepository implements ServiceOrderRepository {
  async getOrders(vehicleId?: string, begin?: (first: ServiceOrder[]) => void) {
    const orders = await readRecords(api.getList('/service-orders'), ServiceOrder.fromJson, { begin });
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

  updateOrder(edited: ServiceOrder, known: KnownVersions<ServiceOrder>) {
    return this.changeOrder(edited.id, (current) => {
      const order = withChanges(current, known, edited, DELIVERY);
      // What a colleague has closed meanwhile is not reopened unasked.
      if (ServiceOrder.isClosed(current)) {
        checkStep(
          current.status,
          { from: known[0].status, to: order.status },
          (status) => ServiceOrderStatus[status].label,
        );
      }
      return order;
    });
  }

  changeOrder(id: string, edit: (current: ServiceOrder) => ServiceOrder) {
    return writeOnTop(
      () => this.#fetch(id),
      async (told) => {
        const current = ServiceOrder.fromJson(told);
        const order = edit(current);
        const isConfirmed = await this.#write(order, current, told);
        // Once that was said, it is written, whatever becomes of this.
        const stored = await this.#read(id).catch((error) => (isConfirmed ? order : Promise.reject(error)));
        const written = differences(current, stored);
        const isDone = isConfirmed || differences(current, order).every((field) => written.includes(field));
        if (!isDone) throw new FormatError('an empty reply');
        return stored;
      },
    );
  }

  async updateOrderStatus(id: string, status: ServiceOrderStatus, reopen: boolean) {
    const change = { status: ServiceOrderStatus[status].wire, reopen: reopen || undefined };
    return ServiceOrder.fromJson(one(await api.put(path`/service-orders/${id}/status`, change, edits)));
  }

  /** False when a reply said nothing, so that nobody knows whether it came from the server. */
  async #write(order: ServiceOrder, current: ServiceOrder, told: JsonObject): Promise<boolean> {
    const replies: unknown[] = [];
    const write = async (part: string, toJson: (order: ServiceOrder) => JsonObject) => {
      const [before, body] = [toJson(current), toJson(order)];
      if (differences(before, body).length === 0) return;
      replies.push(await api.put(path`/service-orders/${order.id}` + part, asTold(body, before, told), edits));
    };
    await write('', ServiceOrder.toJson);
    if (order.status !== current.status) replies.push(await this.#enter(order, ServiceOrder.isClosed(current)));
    await write('/payment', toPaymentJson);
    await write('/shared-history', ({ sharedHistoryExcluded }) => ({ shared_history_excluded: sharedHistoryExcluded }));
    await write('/photo-consent', ({ photoConsent }) => ({ photo_consent: photoConsent }));
    return replies.every(isObject);
  }

  /** Who fetches a vehicle is noted with its delivery. */
  #enter(order: ServiceOrder, reopen: boolean): Promise<unknown> {
    const { id, status, deliveredToName } = order;
    if (status !== 'delivered' || !deliveredToName) return this.updateOrderStatus(id, status, reopen);
    return api.put(
      path`/service-orders/${id}/delivery`,
      {
        delivered_to_name: deliveredToName,
        delivered_to_phone: order.deliveredToPhone ?? null,
        actual_delivery_at: IstanbulTime.toApiOrNull(order.actualDeliveryAt),
        delivery_note: order.deliveryNote ?? null,
      },
      edits,
    );
  }

  async #read(id: string) {
    return ServiceOrder.fromJson(await this.#fetch(id));
  }

  async #fetch(id: string) {
    return one(await api.get(path`/service-orders/${id}`));
  }
}
