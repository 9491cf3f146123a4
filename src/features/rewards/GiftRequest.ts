import { integer, isTrue, onlyObject, sentText, text } from '~/core/utils/json';
import type { Work } from '~/data/WorkInFlight';
import type { RewardPointEntry } from '~/domain/entities/RewardPointEntry';
import type { GiftShipping } from '~/domain/repositories/RewardsRepository';
import type { KeptPiece } from '~/features/kept/KeptWork';

/** A gift that the owner wants for the workshop's points, and that the server has not confirmed yet. */
export interface GiftRequest extends Work {
  readonly itemId: string;
  readonly itemName: string;
  readonly pointsCost: number;
  /** Empty for a gift that goes nowhere. */
  readonly shipping: GiftShipping;
  /** Sent, and nobody knows what came of it: the points may be spent already. */
  readonly isUnanswered: boolean;
  /** How often points were spent on the like of it before; none when that was not known just then. */
  readonly paidBefore?: number;
}

export const GiftRequest = {
  timesPaid: ({ pointsCost }: Pick<GiftRequest, 'pointsCost'>, ledger: readonly RewardPointEntry[]): number =>
    ledger.filter(({ reason, points }) => reason === 'redemption_spend' && points === -pointsCost).length,

  toKept: ({ uuid, ...record }: GiftRequest): KeptPiece => ({ uuid, record: { ...record }, photos: new Map() }),

  fromKept({ uuid, record }: KeptPiece): GiftRequest {
    const shipping = onlyObject(record.shipping);
    return {
      uuid,
      itemId: text(record.itemId),
      itemName: text(record.itemName),
      pointsCost: integer(record.pointsCost) ?? 0,
      shipping: {
        shippingName: sentText(shipping?.shippingName),
        shippingPhone: sentText(shipping?.shippingPhone),
        shippingAddress: sentText(shipping?.shippingAddress),
      },
      isUnanswered: isTrue(record.isUnanswered),
      paidBefore: integer(record.paidBefore),
      sending: isTrue(record.sending),
    };
  },
};
