import { filledText, isObject, type JsonObject, moment, optionalDecimal, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** What a customer asks for on the workshop's public page: a price, to be called, or a time of the booking calendar. */
export interface AppointmentRequestItem {
  readonly id: string;
  readonly customerName: string;
  readonly customerPhone: string;
  readonly plateDisplay?: string;
  readonly note?: string;
  readonly preferredDate?: Moment;
  /** "new", "contacted", "won" or "closed". */
  readonly status: string;
  readonly requestType: 'quote' | 'appointment';
  /** "quote_center" when it began there. */
  readonly source?: string;
  /** In lira, with VAT. */
  readonly quotedAmount?: number;
  readonly quotedAmountMax?: number;
  /** The time that the customer has booked, or that the workshop has offered. */
  readonly slotAt?: Moment;
  readonly businessNote?: string;
  readonly serviceOrderId?: string;
  readonly customerNotifyChannel?: string;
  /** Whether the server has sent an amount, be it none: who may not see amounts gets none of them. */
  readonly amountsVisible: boolean;
  readonly cancelledBy?: string;
  /** How far the booking is, such as "requested"; none for who has booked no time. */
  readonly slotState?: string;
  /** Its state in the server's words. */
  readonly slotStateLabel?: string;
  /** Until when the workshop has to answer. */
  readonly confirmDeadlineAt?: Moment;
}

export const AppointmentRequestItem = {
  fromJson: (json: JsonObject): AppointmentRequestItem => ({
    id: text(json.id),
    customerName: text(json.customer_name),
    customerPhone: text(json.customer_phone),
    plateDisplay: filledText(json.plate_display),
    note: filledText(json.note),
    preferredDate: moment(json.preferred_date),
    status: filledText(json.status) ?? 'new',
    requestType: json.request_type === 'quote' ? 'quote' : 'appointment',
    source: filledText(json.source),
    quotedAmount: optionalDecimal(json.quoted_amount),
    quotedAmountMax: optionalDecimal(json.quoted_amount_max),
    slotAt: moment(json.slot_at),
    businessNote: filledText(json.business_note),
    serviceOrderId: filledText(json.service_order_id),
    customerNotifyChannel: filledText(json.customer_notify_channel),
    amountsVisible: 'quoted_amount' in json,
    cancelledBy: filledText(json.cancelled_by),
    slotState: filledText(json.slot_state),
    slotStateLabel: filledText(json.slot_state_label),
    confirmDeadlineAt: moment(json.confirm_deadline_at),
  }),

  /** After a write the server may say no more than this. */
  partial: (id: string, status: string): AppointmentRequestItem => ({
    id,
    status,
    customerName: '',
    customerPhone: '',
    requestType: 'appointment',
    amountsVisible: false,
  }),

  /** For what is handed along from page to page. */
  is: (value: unknown): value is AppointmentRequestItem =>
    isObject(value) && [value.id, value.customerName, value.customerPhone].every((part) => typeof part === 'string'),
};
