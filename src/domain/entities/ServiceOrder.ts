import { AppClock } from '~/core/utils/AppClock';
import { optionalEnum, readEnum } from '~/core/utils/enums';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import {
  decimal,
  isTrue,
  type JsonObject,
  moment,
  onlyObject,
  parseInteger,
  sentFlag,
  sentText,
  text,
} from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { toKurus } from '~/core/utils/toKurus';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** An order's place in the vehicle history that workshops share. */
export type SharedHistoryPool = 'joins' | 'hidden' | 'not_shared';

/** In lira. */
interface OrderAmounts {
  readonly laborAmount: number;
  readonly partsAmount: number;
  readonly discountAmount: number;
  readonly paidAmount: number;
}

/** The job card of one visit. Its amounts are unknown to members who may not see them. */
export interface ServiceOrder extends Partial<OrderAmounts> {
  readonly id: string;
  readonly businessId: string;
  readonly vehicleId: string;
  readonly customerId: string;
  readonly broughtByName?: string;
  readonly broughtByPhone?: string;
  readonly ownerName?: string;
  readonly ownerPhone?: string;
  readonly deliveredToName?: string;
  readonly deliveredToPhone?: string;
  readonly intakeAt: Moment;
  readonly estimatedDeliveryAt?: Moment;
  readonly actualDeliveryAt?: Moment;
  readonly status: ServiceOrderStatus;
  readonly problemDescription?: string;
  readonly customerComplaint?: string;
  readonly initialInspectionNotes?: string;
  readonly plannedWork?: string;
  readonly completedWork?: string;
  readonly changedParts?: string;
  readonly partsToChange?: string;
  readonly internalNotes?: string;
  readonly customerVisibleNotes?: string;
  readonly paymentStatus: PaymentStatus;
  readonly paymentMethod?: PaymentMethod;
  readonly paymentNote?: string;
  readonly deliveryNote?: string;
  readonly sharedHistoryExcluded: boolean;
  readonly sharedHistoryPool: SharedHistoryPool;
  /** The customer agreed that the photos may be shown to others. */
  readonly photoConsent: boolean;
  readonly boardHidden: boolean;
  readonly loyalty?: Readonly<JsonObject>;
}

/** One whose amounts are known. */
export type PricedOrder = ServiceOrder & OrderAmounts;

function sharedHistoryPool(json: JsonObject): SharedHistoryPool {
  const sent = json.shared_history_pool;
  if (sent === 'joins' || sent === 'hidden' || sent === 'not_shared') return sent;
  return isTrue(json.shared_history_excluded) ? 'hidden' : 'joins';
}

/** An amount that is missing among others is 0. Whoever may not see them is sent none at all. */
function amountReader({ labor_amount, parts_amount, discount_amount, paid_amount }: JsonObject) {
  const isTold = [labor_amount, parts_amount, discount_amount, paid_amount].some((amount) => amount !== undefined);
  return (amount: unknown) => (isTold ? (decimal(amount) ?? 0) : undefined);
}

const isPriced = (order: ServiceOrder): order is PricedOrder =>
  order.laborAmount !== undefined &&
  order.partsAmount !== undefined &&
  order.discountAmount !== undefined &&
  order.paidAmount !== undefined;

/**
 * What is counted in kuruş, so that a fully paid order owes nothing at all, in lira; unknown like the order's amounts.
 */
function inLira(kurusOf: (order: PricedOrder) => number) {
  function amount(order: PricedOrder): number;
  function amount(order: ServiceOrder): number | undefined;
  function amount(order: ServiceOrder) {
    return isPriced(order) ? kurusOf(order) / 100 : undefined;
  }
  return amount;
}

const counts = ({ status }: Pick<ServiceOrder, 'status'>): boolean => status !== 'canceled';

const totalKurus = ({ laborAmount, partsAmount, discountAmount }: PricedOrder) =>
  Math.max(0, toKurus(laborAmount) + toKurus(partsAmount) - toKurus(discountAmount));

const revenueKurus = (order: PricedOrder) => (counts(order) ? totalKurus(order) : toKurus(order.paidAmount));

const SENT_TIMES = Symbol('sentTimes');

interface SentTimes {
  readonly intake: unknown;
  readonly estimatedDelivery: unknown;
  readonly actualDelivery: unknown;
  /** Once somebody has asked. */
  intakeAt?: Moment;
}

interface WithSentTimes {
  readonly [SENT_TIMES]: SentTimes;
}

const times = {
  intakeAt: {
    enumerable: true,
    get(this: WithSentTimes) {
      const sent = this[SENT_TIMES];
      sent.intakeAt ??= moment(sent.intake) ?? AppClock.now();
      return sent.intakeAt;
    },
  },
  estimatedDeliveryAt: {
    enumerable: true,
    get(this: WithSentTimes) {
      return moment(this[SENT_TIMES].estimatedDelivery);
    },
  },
  actualDeliveryAt: {
    enumerable: true,
    get(this: WithSentTimes) {
      return moment(this[SENT_TIMES].actualDelivery);
    },
  },
};

/**
 * Times are read when somebody asks for them: a workshop has thousands of orders, and a page shows a few. All orders
 * share the getters: with some of its own, each would be a slow object, and take four times as long to make.
 */
function addTimes(order: Omit<ServiceOrder, keyof typeof times>, sent: SentTimes): asserts order is ServiceOrder {
  Object.defineProperty(order, SENT_TIMES, { value: sent });
  Object.defineProperties(order, times);
}

const fieldNames = {
  // Nobody reads an id.
  customerId: ['Müşteri', () => ''],
  broughtByName: 'Aracı getiren',
  broughtByPhone: ['Getiren telefonu', FormatUtils.phone],
  ownerName: 'Araç sahibi',
  ownerPhone: ['Araç sahibinin telefonu', FormatUtils.phone],
  intakeAt: 'Kabul zamanı',
  estimatedDeliveryAt: ['Tahmini teslim', FormatUtils.date],
  problemDescription: 'Problem tanımı',
  customerComplaint: 'Müşteri şikâyeti',
  initialInspectionNotes: 'Ön kontrol',
  plannedWork: 'Planlanan işlem',
  completedWork: 'Yapılan işlem',
  changedParts: 'Değişen parçalar',
  partsToChange: 'Değişecek parçalar',
  internalNotes: 'İç notlar',
  customerVisibleNotes: 'Müşteriye görünür notlar',
  laborAmount: ['İşçilik', FormatUtils.tl],
  partsAmount: ['Parça', FormatUtils.tl],
  discountAmount: ['İndirim', FormatUtils.tl],
  paidAmount: ['Ödenen', FormatUtils.tl],
  paymentStatus: ['Ödeme durumu', (status) => PaymentStatus[status].label],
  paymentMethod: ['Ödeme yöntemi', (method) => PaymentMethod[method].label],
  paymentNote: 'Ödeme notu',
  sharedHistoryExcluded: 'Ortak geçmişte gizli',
  photoConsent: 'Fotoğraf izni',
  // Whoever moves it on has words of his own for that.
  status: undefined,
  deliveredToName: undefined,
  deliveredToPhone: undefined,
  actualDeliveryAt: undefined,
  deliveryNote: undefined,
} satisfies Partial<FieldNames<ServiceOrder>>;

/** All that is entered in it. */
export type OrderFields = Pick<ServiceOrder, keyof typeof fieldNames>;

export const ServiceOrder = {
  fieldNames,

  fromJson(json: JsonObject): ServiceOrder {
    const amount = amountReader(json);
    const order: Omit<ServiceOrder, keyof typeof times> = {
      id: text(json.id),
      businessId: text(json.business_id),
      vehicleId: text(json.vehicle_id),
      customerId: text(json.customer_id),
      broughtByName: sentText(json.brought_by_name),
      broughtByPhone: sentText(json.brought_by_phone),
      ownerName: sentText(json.owner_name),
      ownerPhone: sentText(json.owner_phone),
      deliveredToName: sentText(json.delivered_to_name),
      deliveredToPhone: sentText(json.delivered_to_phone),
      status: readEnum(ServiceOrderStatus, json.status, 'received'),
      problemDescription: sentText(json.problem_description),
      customerComplaint: sentText(json.customer_complaint),
      initialInspectionNotes: sentText(json.initial_inspection_notes),
      plannedWork: sentText(json.planned_work),
      completedWork: sentText(json.completed_work),
      changedParts: sentText(json.changed_parts),
      partsToChange: sentText(json.parts_to_change),
      internalNotes: sentText(json.internal_notes),
      customerVisibleNotes: sentText(json.customer_visible_notes),
      laborAmount: amount(json.labor_amount),
      partsAmount: amount(json.parts_amount),
      discountAmount: amount(json.discount_amount),
      paidAmount: amount(json.paid_amount),
      paymentStatus: readEnum(PaymentStatus, json.payment_status, 'unpaid'),
      paymentMethod: optionalEnum(PaymentMethod, json.payment_method, 'cash'),
      paymentNote: sentText(json.payment_note),
      deliveryNote: sentText(json.delivery_note),
      sharedHistoryExcluded: sentFlag(json.shared_history_excluded) ?? false,
      sharedHistoryPool: sharedHistoryPool(json),
      photoConsent: sentFlag(json.photo_consent) ?? false,
      boardHidden: isTrue(json.board_hidden),
      loyalty: onlyObject(json.loyalty),
    };
    addTimes(order, {
      intake: json.intake_at,
      estimatedDelivery: json.estimated_delivery_at,
      actualDelivery: json.actual_delivery_at,
    });
    return order;
  },

  /** What an update sends. */
  toJson: (order: OrderFields): JsonObject => ({
    customer_id: parseInteger(order.customerId) ?? null,
    brought_by_name: order.broughtByName ?? null,
    brought_by_phone: order.broughtByPhone ?? null,
    owner_name: order.ownerName ?? null,
    owner_phone: order.ownerPhone ?? null,
    intake_at: IstanbulTime.toApi(order.intakeAt),
    estimated_delivery_at: IstanbulTime.toApiOrNull(order.estimatedDeliveryAt),
    problem_description: order.problemDescription ?? null,
    customer_complaint: order.customerComplaint ?? null,
    initial_inspection_notes: order.initialInspectionNotes ?? null,
    planned_work: order.plannedWork ?? null,
    completed_work: order.completedWork ?? null,
    changed_parts: order.changedParts ?? null,
    parts_to_change: order.partsToChange ?? null,
    internal_notes: order.internalNotes ?? null,
    customer_visible_notes: order.customerVisibleNotes ?? null,
    labor_amount: order.laborAmount,
    parts_amount: order.partsAmount,
    discount_amount: order.discountAmount,
    payment_method: order.paymentMethod ? PaymentMethod[order.paymentMethod].wire : null,
    payment_note: order.paymentNote ?? null,
  }),

  /** What a new order sends: later on, status and payments have requests of their own. */
  toCreateJson: (order: ServiceOrder): JsonObject => ({
    ...ServiceOrder.toJson(order),
    vehicle_id: parseInteger(order.vehicleId) ?? null,
    status: ServiceOrderStatus[order.status].wire,
    labor_amount: order.laborAmount ?? 0,
    parts_amount: order.partsAmount ?? 0,
    discount_amount: order.discountAmount ?? 0,
    paid_amount: order.paidAmount ?? 0,
  }),

  /** Delivered or canceled: nobody works on it any more. */
  isClosed: ({ status }: Pick<ServiceOrder, 'status'>): boolean => status === 'delivered' || status === 'canceled',

  isPriced,

  /** Whether it is one of the workshop's orders wherever these are counted. */
  counts,

  /** What the work costs after the discount. */
  totalAmount: inLira(totalKurus),

  /** What the order brings in: of one that was canceled, what was paid for it and kept. */
  revenueAmount: inLira(revenueKurus),

  /** What is still to be paid. */
  remainingAmount: inLira((order) => Math.max(0, revenueKurus(order) - toKurus(order.paidAmount))),
};
