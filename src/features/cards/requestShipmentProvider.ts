import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import type { CardShippingAddress } from '~/domain/entities/CardShippingAddress';
import { memberWish } from '~/features/providers/memberWish';

interface WantedShipment {
  readonly quantity: number;
  readonly address: CardShippingAddress;
}

export const requestShipmentProvider = memberWish(
  'requestShipment',
  cardRepositoryProvider,
  (cards, { quantity, address }: WantedShipment, idempotencyKey) =>
    cards.requestShipment(quantity, address, { idempotencyKey }),
);
