import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import type { QuoteDraftInput } from '~/domain/entities/customer_quotes/QuoteDraftInput';
import type { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import type { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import type { QuoteSummary } from '~/domain/entities/customer_quotes/QuoteSummary';
import type { Told } from './Told';

export interface QuoteList {
  readonly quotes: readonly QuoteSummary[];
  /** No new requests are taken for now. */
  readonly closed: boolean;
}

export interface ReachQuery {
  readonly tradeKey: string;
  readonly city: string;
  readonly district?: string;
  /** The answer to the trade's own first question. */
  readonly talepTuru?: string;
  readonly targeted: boolean;
}

/** A vehicle owner asks workshops what a job would cost. */
export interface QuoteRepository {
  /** None where there is no such service. */
  list(token: string): Promise<QuoteList | undefined>;
  detail(token: string, id: number): Promise<QuoteDetail>;
  reach(token: string, query: ReachQuery): Promise<QuoteReach>;

  createDraft(token: string, input: QuoteDraftInput): Promise<QuoteDetail>;
  updateDraft(token: string, id: number, input: QuoteDraftInput): Promise<QuoteDetail>;
  deleteDraft(token: string, id: number): Promise<void>;
  publish(token: string, id: number): Promise<string>;

  /** The new photograph's id. `known` tells those that the request has already, by the time it is asked. */
  uploadPhoto(token: string, id: number, photo: File, known?: () => readonly number[]): Promise<number>;
  deletePhoto(token: string, id: number, photoId: number): Promise<void>;
  photo(token: string, id: number, photoId: number): Promise<Blob>;
  uploadVideo(token: string, id: number, video: File): Promise<void>;
  deleteVideo(token: string, id: number): Promise<void>;

  accept(token: string, id: number, offer: QuoteOffer, reason?: string): Promise<Told<QuoteDetail>>;
  cancel(token: string, id: number): Promise<Told<QuoteDetail>>;
  reopen(token: string, id: number): Promise<Told<QuoteDetail>>;
}
