import { isObject } from '~/core/utils/json';

/** A customer's request for an appointment, as far as an intake takes it over. */
export interface AppointmentRequestItem {
  readonly id: string;
  readonly customerName: string;
  readonly customerPhone: string;
  readonly note?: string;
}

export const AppointmentRequestItem = {
  /** For what is handed along from page to page. */
  is: (value: unknown): value is AppointmentRequestItem =>
    isObject(value) && [value.id, value.customerName, value.customerPhone].every((part) => typeof part === 'string'),
};
