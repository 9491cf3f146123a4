import type { QuoteCustomerBlock } from '~/domain/entities/quote_center/QuoteCustomerBlock';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import type { QuoteReportResult } from '~/domain/entities/quote_center/QuoteReportResult';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import type { QuoteRequestPage } from '~/domain/entities/quote_center/QuoteRequestPage';
import type { QuoteTab } from '~/domain/enums/QuoteTab';

export interface QuoteListOptions {
  /** The new requests when absent. */
  readonly tab?: QuoteTab;
  /** Where the page begins: what the one before it gave as its end. */
  readonly beforeId?: string;
  /** A reference as somebody typed it. */
  readonly code?: string;
}

/** Customers' requests for a quote, and the workshop's one offer on each. Refusals come as a sentence for the user. */
export interface QuoteRequestRepository {
  list(options?: QuoteListOptions): Promise<QuoteRequestPage>;
  newCount(): Promise<number>;
  detail(requestId: string): Promise<QuoteRequestDetail>;
  /** The picture in full, or small enough for a list. */
  photoBytes(requestId: string, photoId: string, preview: boolean): Promise<Blob>;
  videoBytes(requestId: string): Promise<Blob>;
  /** One key per offer: whoever sends the same offer again, after a failure, sends its key again. */
  submitOffer(requestId: string, offer: QuoteOfferInput, idempotencyKey: string): Promise<void>;
  reviseOffer(requestId: string, offer: QuoteOfferInput, idempotencyKey: string): Promise<void>;
  withdrawOffer(requestId: string): Promise<void>;
  /** Puts a voice or video note in the place of the offer's present one. */
  uploadOfferMedia(requestId: string, note: Blob, fileName: string): Promise<void>;
  deleteOfferMedia(requestId: string): Promise<void>;
  /** Gives what the server says to it. */
  objectStrike(requestId: string, strikeId: string, objection: string): Promise<string>;
  /** Tells that the customer did not come. Gives what the server says to it. */
  reportNoShow(requestId: string, note?: string): Promise<string>;
  blockCustomer(requestId: string): Promise<void>;
  customerBlocks(): Promise<QuoteCustomerBlock[]>;
  unblockCustomer(blockId: string): Promise<void>;
  report(requestId: string, reason: string): Promise<QuoteReportResult>;
  /** Passes a request by. */
  dismiss(requestId: string, reason: string): Promise<void>;
}
