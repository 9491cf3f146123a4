import { filledText, onlyObject } from '~/core/utils/json';
import { time } from './readers';

/** The customer, once they have accepted the workshop's offer. */
export interface QuoteContact {
  readonly customerName?: string;
  readonly phone?: string;
  /** The whole plate. */
  readonly plateDisplay?: string;
  readonly appointmentRequestId?: string;
  readonly slotAt?: Temporal.Instant;
  readonly serviceOrderId?: string;
}

export const QuoteContact = {
  /** A time or an order alone does not say whom to call. */
  tryParse(value: unknown): QuoteContact | undefined {
    const json = onlyObject(value) ?? {};
    const customer = {
      customerName: filledText(json.customer_name),
      phone: filledText(json.phone),
      plateDisplay: filledText(json.plate_display),
      appointmentRequestId: filledText(json.appointment_request_id),
    };
    if (Object.values(customer).every((known) => known === undefined)) return undefined;
    return { ...customer, slotAt: time(json.slot_at), serviceOrderId: filledText(json.service_order_id) };
  },

  hasServiceOrder: ({ serviceOrderId }: QuoteContact): boolean => Boolean(serviceOrderId),
};
