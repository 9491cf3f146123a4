/*
 * Wraps another order repository and hands every call on to it, except the opening of an order
 * when a template id was given. Then `createOrder` posts the order itself, keeps the server's
 * account of the template in `appliedTemplate`, and reads the new order back through the wrapped
 * repository. Callers therefore look at `appliedTemplate` after `createOrder` has run; without a
 * template it stays undefined.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import { FormatError, StateError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { dataObject, onlyObject, parseInteger, text } from '~/core/utils/json';
import { AppliedTemplate } from '~/domain/entities/AppliedTemplate';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import type { NewOrderOptions, ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import { orderCreateOptions } from './orderCreateOptions';
import { api } from './requests';

/** Opens an order with the work that a template plans: the server fills it in, at the workshop's prices. */
export class TemplatedOrderRepository implements ServiceOrderRepository {
  /** What the server made of the template, once an order was opened. */
  appliedTemplate: AppliedTemplate | undefined;
  readonly #orders: ServiceOrderRepository;
  /**
   * Undefined turns the whole class into a plain pass-through.
   */
  readonly #templateId: number | undefined;

  constructor(orders: ServiceOrderRepository, templateId: number | undefined) {
    this.#orders = orders;
    this.#templateId = templateId;
  }

  getOrders(vehicleId?: string, begin?: (first: ServiceOrder[]) => void) {
    return this.#orders.getOrders(vehicleId, begin);
  }

  getOrder(id: string) {
    return this.#orders.getOrder(id);
  }

  findOrder(id: string) {
    return this.#orders.findOrder(id);
  }

  updateOrder(edited: ServiceOrder, known: KnownVersions<ServiceOrder>) {
    return this.#orders.updateOrder(edited, known);
  }

  changeOrder(id: string, edit: (current: ServiceOrder) => ServiceOrder) {
    return this.#orders.changeOrder(id, edit);
  }

  updateOrderStatus(id: string, status: ServiceOrderStatus, reopen: boolean) {
    return this.#orders.updateOrderStatus(id, status, reopen);
  }

  async createOrder(order: ServiceOrder, options: NewOrderOptions = {}) {
    // Compared with undefined, not tested for truth, so an id of 0 would still count as a
    // template.
    if (this.#templateId === undefined) return this.#orders.createOrder(order, options);
    const { appointmentRequestId, idempotencyKey, intakeMetrics } = options;
    // A vehicle or customer id that is no integer goes out as null, while an appointment request
    // id falls back to its raw text. The status is fixed, whatever the given order says.
    const card = {
      vehicle_id: parseInteger(order.vehicleId) ?? null,
      customer_id: parseInteger(order.customerId) ?? null,
      brought_by_name: order.broughtByName ?? null,
      brought_by_phone: order.broughtByPhone ?? null,
      owner_name: order.ownerName ?? null,
      owner_phone: order.ownerPhone ?? null,
      intake_at: IstanbulTime.toApi(order.intakeAt),
      status: 'received',
      customer_complaint: order.customerComplaint ?? null,
      appointment_request_id: appointmentRequestId && (parseInteger(appointmentRequestId) ?? appointmentRequestId),
      template_id: this.#templateId,
    };
    const reply = await api.post('/service-orders', card, orderCreateOptions(idempotencyKey, intakeMetrics));
    // Set before the order is read back, so it is there even when that read fails and
    // `createOrder` throws.
    this.appliedTemplate = AppliedTemplate.fromJson(onlyObject(reply)?.applied_template);
    // Only the id is taken from the reply; the order itself comes from the wrapped repository, as
    // in `getOrder`.
    const opened = await this.#orders.getOrder(text(dataObject(reply).id));
    // The cause tells that there is an order: the next attempt must not open another.
    if (!opened) throw new StateError('İş emri açıldı ama okunamadı.', { cause: new FormatError('no order came') });
    return opened;
  }
}
