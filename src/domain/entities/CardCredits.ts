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

export const CardCredits = {
  /** How many cards one shipment may have by now. It is a whole multiple of the smallest one. */
  mostPerShipment({ balance, minPerShipment, maxPerShipment }: CardCredits): number {
    const most = Math.min(balance, maxPerShipment);
    return minPerShipment < 1 ? 0 : most - (most % minPerShipment);
  },

  canRequest: (credits: CardCredits): boolean => CardCredits.mostPerShipment(credits) > 0,

  /** "+10/ay · 6 ay" */
  grantText({ monthlyGrant, grantMonths = 1 }: CardCredits): string {
    return grantMonths < 2 ? `+${monthlyGrant}/ay` : `+${monthlyGrant}/ay · ${grantMonths} ay`;
  },
};
