import { filledText, isObject, type JsonObject, moment, optionalText, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** What a customer asks of the workshop: to come at a time that the calendar offers, or to be called. */
export interface AppointmentRequestItem {
  readonly id: string;
  readonly customerName: string;
  readonly customerPhone: string;
  readonly plateDisplay?: string;
  readonly note?: string;
  /** The time that the customer has booked. */
  readonly slotAt?: Moment;
  /** How far the booking is, such as "requested"; none for who has booked no time. */
  readonly slotState?: string;
  /** The same in the server's words. */
  readonly slotStateLabel?: string;
  /** Until when the workshop has to answer. */
  readonly confirmDeadlineAt?: Moment;
}

export const AppointmentRequestItem = {
  fromJson: (json: JsonObject): AppointmentRequestItem => ({
    id: text(json.id),
    customerName: text(json.customer_name),
    customerPhone: text(json.customer_phone),
    plateDisplay: optionalText(json.plate_display),
    note: optionalText(json.note),
    slotAt: moment(json.slot_at),
    slotState: filledText(json.slot_state),
    slotStateLabel: filledText(json.slot_state_label),
    confirmDeadlineAt: moment(json.confirm_deadline_at),
  }),

  /** For what is handed along from page to page. */
  is: (value: unknown): value is AppointmentRequestItem =>
    isObject(value) && [value.id, value.customerName, value.customerPhone].every((part) => typeof part === 'string'),
};
