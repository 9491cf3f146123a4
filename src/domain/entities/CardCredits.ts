import type { Moment } from '~/core/utils/moment';
import type { CardBatchInfo } from './CardBatchInfo';
import type { CardCreditEntryInfo } from './CardCreditEntryInfo';
import type { CardShippingAddress } from './CardShippingAddress';

/** How many printed cards the workshop may order, and what became of those it had. */
export interface CardCredits {
  readonly balance: number;
  readonly monthlyGrant: number;
  /** Credits come every `grantMonths` months. */
  readonly periodGrant?: number;
  readonly grantMonths?: number;
  readonly nextGrantAt?: Moment;
  /** Lapse within 30 days. */
  readonly expiringSoon: number;
  readonly minPerShipment: number;
  readonly maxPerShipment: number;
  readonly shippedTotal: number;
  /** Ordered, not shipped yet. */
  readonly pendingQuantity: number;
  readonly activeCards: number;
  /** Blank ones at the workshop. */
  readonly unassignedCards: number;
  readonly defaultShipping: CardShippingAddress;
  readonly batches: readonly CardBatchInfo[];
  readonly entries: readonly CardCreditEntryInfo[];
}
