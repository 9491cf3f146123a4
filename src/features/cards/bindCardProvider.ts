import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import { memberWish } from '~/features/providers/memberWish';

interface CardBinding {
  /** As typed or scanned. */
  readonly code: string;
  readonly vehicleId: string;
  /** The vehicle's present card, when the new one is to take its place. */
  readonly reissueCardId?: string;
}

export const bindCardProvider = memberWish(
  'bindCard',
  cardRepositoryProvider,
  (cards, { code, vehicleId, reissueCardId }: CardBinding, idempotencyKey) =>
    reissueCardId
      ? cards.reissue(reissueCardId, code, { idempotencyKey })
      : cards.activate(code, vehicleId, { idempotencyKey }),
);
