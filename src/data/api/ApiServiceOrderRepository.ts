/*
 * Reads service orders and writes edits so that only what differs is sent. updateOrder lays the
 * caller's edits over the order as it stands and passes that on to changeOrder, which fetches the
 * raw order, applies the edit, has #missing list the requests needed and sendAll send them in
 * turn. The raw reply travels beside the parsed order because the request bodies draw on both.
 * Creating an order and changing just its status are single requests outside this path.
 */
import { checkStep } from '~/core/data/checkStep';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { isRefusal } from '~/core/data/outcome';
import { writeInto } from '~/core/data/writeOnTop';
import { isConnectionError } from '~/core/network/HttpError';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { type JsonObject, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { asTold } from '~/domain/changes/asTold';
import { differences, withChanges } from '~/domain/changes/withChanges';
import { type OrderFields, ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import type { NewOrderOptions, ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { edits } from './acts';
import { orderCreateOptions } from './orderCreateOptions';
import { readRecords } from './readRecords';
import { api, quietly, unlessMissing } from './requests';

/** What has a request of its own, besides the status. */
const toPaymentJson = (order: OrderFields): JsonObject => ({
  labor_amount: order.laborAmount,
  parts_amount: order.partsAmount,
  discount_amount: order.discountAmount,
  paid_amount: order.paidAmount,
  payment_status: PaymentStatus[order.paymentStatus].wire,
  payment_method: order.paymentMethod ? PaymentMethod[order.paymentMethod].wire : null,
  payment_note: order.paymentNote ?? null,
});

type Send = () => Promise<unknown>;

/** Where nobody knows what became of one, the others go out all the same, and that is told in the end. */
async function sendAll(parts: readonly Send[]): Promise<void> {
  const doubts: unknown[] = [];
  // Waits for each part before the next, so that a refusal or a failed connection can hold back
  // the rest: when the payment is refused, a photo consent behind it is not sent.
  for (const send of parts) {
    await send().catch((error) => {
      if (isRefusal(error) || isConnectionError(error)) throw error;
      doubts.push(error);
    });
  }
  // Of several doubts the first one is told.
  if (doubts.length > 0) throw doubts[0];
}

export class ApiServiceOrderRepository implements ServiceOrderRepository {
  async getOrders(vehicleId?: string, begin?: (first: ServiceOrder[]) => void) {
    const orders = await readRecords(api.getList('/service-orders'), ServiceOrder.fromJson, { begin });
    // The backend gives the whole list and the vehicle is picked here. This narrows the result
    // alone: begin is passed on without the filter.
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
    // '12' is sent as 12 and an id that is no integer as it is. Without a request the value stays
    // undefined, and JSON leaves the key out.
    const request = appointmentRequestId && (parseInteger(appointmentRequestId) ?? appointmentRequestId);
    const body = { ...ServiceOrder.toCreateJson(order), appointment_request_id: request };
    const created = await api.post('/service-orders', body, orderCreateOptions(idempotencyKey, intakeMetrics));
    return ServiceOrder.fromJson(one(created));
  }

  updateOrder(edited: ServiceOrder, known: KnownVersions<ServiceOrder>) {
    return this.changeOrder(edited.id, (current) => {
      // Takes over the fields in which the edited order departs from what the caller knew. A note
      // typed in the form is laid over the current order, while a discount that a colleague has
      // changed since stays, as the caller did not touch it.
      const order = { ...current, ...withChanges(ServiceOrder.fieldNames, current, known, edited) };
      // What a colleague has closed meanwhile is not reopened unasked.
      if (ServiceOrder.isClosed(current)) {
        // The caller's step is counted from the first known version, not from the current status,
        // so the two can be told apart.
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
    return writeInto(
      [ServiceOrder, id],
      () => this.#fetch(id),
      (told) => {
        const current = ServiceOrder.fromJson(told);
        const order = edit(current);
        const parts = this.#missing(order, current, told);
        // With no difference there is nothing to send, and the order just read is the answer.
        if (parts.length === 0) return current;
        return async () => {
          await sendAll(parts);
          // It is written, whatever becomes of this.
          return this.#read(id).catch(() => order);
        };
      },
    );
  }

  async updateOrderStatus(id: string, status: ServiceOrderStatus, reopen: boolean) {
    // A false flag becomes undefined and so is left out of the body.
    const change = { status: ServiceOrderStatus[status].wire, reopen: reopen || undefined };
    return ServiceOrder.fromJson(one(await api.put(path`/service-orders/${id}/status`, change, edits)));
  }

  /** What is to be sent, in requests of their own. */
  #missing(order: ServiceOrder, current: ServiceOrder, told: JsonObject): Send[] {
    const part = (name: string, toJson: (order: OrderFields) => JsonObject): Send[] => {
      // Both orders pass through the same conversion, so a field the member is not shown is
      // missing on both sides and causes no request.
      const [before, body] = [toJson(current), toJson(order)];
      if (differences(before, body).length === 0) return [];
      // asTold also gets the raw order, which still has what parsing cannot keep, such as an
      // arrival time the app cannot read.
      return [() => api.put(path`/service-orders/${order.id}` + name, asTold(body, before, told), edits)];
    };
    // It is the current order that decides on reopening, not the edited one: a delivered order set
    // to inProgress is sent with the flag.
    const step = () => this.#enter(order, ServiceOrder.isClosed(current));
    // This is the order of sending: the order's own fields, the status, the payment, then the two
    // flags. One edit can need two parts, as a discount belongs both to the order's fields and to
    // the payment.
    return [
      ...part('', ServiceOrder.toJson),
      ...(order.status === current.status ? [] : [step]),
      ...part('/payment', toPaymentJson),
      ...part('/shared-history', ({ sharedHistoryExcluded }) => ({ shared_history_excluded: sharedHistoryExcluded })),
      ...part('/photo-consent', ({ photoConsent }) => ({ photo_consent: photoConsent })),
    ];
  }

  /** Who fetches a vehicle is noted with its delivery. */
  #enter(order: ServiceOrder, reopen: boolean): Promise<unknown> {
    const { id, status, deliveredToName } = order;
    // Without a name a delivery is an ordinary change of status, and the phone, time and note
    // below are not part of that request.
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

  /**
   * Returns the raw object, which changeOrder needs unparsed; #read is the same with parsing.
   */
  async #fetch(id: string) {
    return one(await api.get(path`/service-orders/${id}`));
  }
}
