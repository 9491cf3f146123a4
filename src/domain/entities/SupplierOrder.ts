/*
 * Reads the workshop's orders to parts suppliers from JSON and derives the texts shown for them.
 * `SupplierOrderResult.fromReply` passes a reply to `SupplierOrder.fromReply`, which unwraps it
 * for `fromJson`, where the defaults are applied. `cancelText` and `timeline` then work on the
 * finished order alone, and neither changes it.
 */
import type { ListPage } from '~/core/data/PagedList';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import {
  decimal,
  filledText,
  integer,
  isTrue,
  type JsonObject,
  moment,
  onlyFilledText,
  onlyObject,
  records,
  replyOf,
  text,
} from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { supplierPaymentMethods, supplierStatusLabels } from '../enums/supplierOrderStates';

export interface SupplierOrderItem {
  readonly partNumber: string;
  readonly name: string;
  readonly brand?: string;
  readonly unitPrice: number;
  readonly quantity: number;
  readonly lineTotal: number;
}

export interface SupplierOrderSupplier {
  readonly name: string;
  readonly phone: string;
  readonly city: string;
  readonly district?: string;
  readonly address?: string;
}

/** What the workshop has asked one supplier for, and how far it is. */
export interface SupplierOrder {
  readonly id: number;
  /** The order's number for both sides, such as "PRC-000042". */
  readonly reference: string;
  readonly status: string;
  readonly statusLabel: string;
  readonly paymentLabel: string;
  readonly note?: string;
  readonly rejectReason?: string;
  /**
   * Matched exactly, capitals included; any other value sent, such as 'Supplier', leaves it
   * undefined, and `cancelText` then says nothing.
   */
  readonly cancelledBy?: 'business' | 'supplier';
  readonly cancelReason?: string;
  readonly total: number;
  readonly itemCount: number;
  readonly createdAt?: Moment;
  readonly acceptedAt?: Moment;
  readonly rejectedAt?: Moment;
  readonly preparingAt?: Moment;
  readonly readyAt?: Moment;
  readonly pickedUpAt?: Moment;
  readonly cancelledAt?: Moment;
  /** What the server allows now; the app never concludes it from the status. */
  readonly canCancel: boolean;
  readonly canMarkPickedUp: boolean;
  readonly supplier?: SupplierOrderSupplier;
  readonly items: readonly SupplierOrderItem[];
}

export type SupplierOrderPage = ListPage<SupplierOrder>;

/** What the supplier's system answers to a change. */
export interface SupplierOrderResult {
  /** For the user to read. */
  readonly message: string;
  readonly order: SupplierOrder;
}

/**
 * The status here is that of the step, not the order's present one, and its label comes from the
 * app's own table even if the server sent a label for the order.
 */
interface SupplierOrderStep {
  readonly at: Moment;
  readonly label: string;
  readonly status: string;
}

const itemFromJson = (json: JsonObject): SupplierOrderItem => ({
  partNumber: text(json.part_number),
  name: text(json.name),
  brand: filledText(json.brand),
  unitPrice: decimal(json.unit_price_try) ?? 0,
  quantity: integer(json.quantity) ?? 1,
  lineTotal: decimal(json.line_total_try) ?? 0,
});

const supplierFromJson = (json: JsonObject): SupplierOrderSupplier => ({
  name: text(json.name),
  phone: text(json.phone),
  city: text(json.city),
  district: filledText(json.district),
  address: filledText(json.address),
});

/**
 * The server's label comes first, then the app's label for the method, then the method as sent:
 * 'transfer' becomes 'Havale / EFT', while an unknown 'cheque' stays 'cheque'.
 */
function paymentLabelOf({ payment_label, payment_method }: JsonObject): string {
  const method = text(payment_method);
  return filledText(payment_label) ?? supplierPaymentMethods.find(({ key }) => key === method)?.label ?? method;
}

export const SupplierOrder = {
  fromJson(json: JsonObject): SupplierOrder {
    const id = integer(json.id) ?? 0;
    const status = text(json.status);
    const supplier = onlyObject(json.supplier);
    // Read before the result is built because their number replaces a missing `item_count`.
    // Entries that are no objects are dropped first, so an object, 'x' and `{}` count as 2.
    const items = records(json.items, itemFromJson);
    // Without a reference one is made from the id, padded to six digits: 42 gives PRC-000042.
    // Padding never shortens, so 1234567 stays whole as PRC-1234567.
    return {
      id,
      reference: filledText(json.reference) ?? `PRC-${String(id).padStart(6, '0')}`,
      status,
      statusLabel: filledText(json.status_label) ?? supplierStatusLabels(status),
      paymentLabel: paymentLabelOf(json),
      note: filledText(json.note),
      rejectReason: filledText(json.reject_reason),
      cancelledBy: (['business', 'supplier'] as const).find((side) => side === json.cancelled_by),
      cancelReason: filledText(json.cancel_reason),
      total: decimal(json.total_try) ?? 0,
      itemCount: integer(json.item_count) ?? items.length,
      createdAt: moment(json.created_at),
      acceptedAt: moment(json.accepted_at),
      rejectedAt: moment(json.rejected_at),
      preparingAt: moment(json.preparing_at),
      readyAt: moment(json.ready_at),
      pickedUpAt: moment(json.picked_up_at),
      cancelledAt: moment(json.cancelled_at),
      canCancel: isTrue(json.can_cancel),
      canMarkPickedUp: isTrue(json.can_mark_picked_up),
      supplier: supplier && supplierFromJson(supplier),
      items,
    };
  },

  /** The order of a reply, with or without its `data` envelope. */
  fromReply(body: unknown): SupplierOrder {
    const reply = replyOf(body);
    // Without an object under `data` the reply itself is read as the order.
    return SupplierOrder.fromJson(onlyObject(reply.data) ?? reply);
  },

  /** Who has called it off, and why; none when nobody has, or when that is not known. */
  cancelText({ status, cancelledBy, cancelReason }: SupplierOrder): string | undefined {
    // Both are needed: an order that has a `cancelledBy` but another status, such as 'ready', gets
    // no text.
    if (status !== 'cancelled' || !cancelledBy) return undefined;
    if (cancelledBy === 'business') return 'İşletme iptal etti';
    return cancelReason ? `Parçacı iptal etti: ${cancelReason}` : 'Parçacı iptal etti';
  },

  /** What has happened to it, the earliest first. */
  timeline(order: SupplierOrder): SupplierOrderStep[] {
    // The order of these rows decides between equal times, because the sort below is stable: an
    // order accepted in the very moment it was created still shows 'submitted' first.
    const times: [status: string, at: Moment | undefined][] = [
      ['submitted', order.createdAt],
      ['accepted', order.acceptedAt],
      ['rejected', order.rejectedAt],
      ['preparing', order.preparingAt],
      ['ready', order.readyAt],
      ['picked_up', order.pickedUpAt],
      ['cancelled', order.cancelledAt],
    ];
    // Steps without a time drop out before the sort, so the comparison only meets real moments.
    // `flatMap` returns a new array, which can be sorted in place without touching anything else.
    return times
      .flatMap(([status, at]) => (at ? [{ at, label: supplierStatusLabels(status), status }] : []))
      .sort((a, b) => IstanbulTime.compare(a.at, b.at));
  },
};

/**
 * Reading the message already calls `replyOf`, which throws on a body such as an HTML page. So
 * `usual`, which may report success, only stands in for a missing or blank message in a reply that
 * could be read.
 */
export const SupplierOrderResult = {
  /** `usual` is what to say when the server says nothing. */
  fromReply: (body: unknown, usual: string): SupplierOrderResult => ({
    message: onlyFilledText(replyOf(body).message) ?? usual,
    order: SupplierOrder.fromReply(body),
  }),
};
