import { filledText, listOf, onlyObject } from '~/core/utils/json';
import { time } from './readers';

/** A customer whose requests the workshop no longer gets. */
export interface QuoteCustomerBlock {
  readonly id: string;
  /** The request from which the customer was blocked. */
  readonly quoteRequestId?: string;
  readonly createdAt?: Temporal.Instant;
}

function tryParse(value: unknown): QuoteCustomerBlock | undefined {
  const json = onlyObject(value) ?? {};
  const id = filledText(json.id);
  if (id === undefined) return undefined;
  return { id, quoteRequestId: filledText(json.quote_request_id), createdAt: time(json.created_at) };
}

export const QuoteCustomerBlock = {
  /** Of a whole reply, with or without its envelope. */
  parseList: (reply: unknown): QuoteCustomerBlock[] => listOf(onlyObject(reply)?.data ?? reply, tryParse),
};
