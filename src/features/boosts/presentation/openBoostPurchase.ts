/*
 * Exports a hook whose function takes an order and resolves at once, without reading it or
 * changing anything.
 */
import type { BoostPackage } from '~/domain/entities/BoostPackage';
import type { Business } from '~/domain/entities/Business';

interface BoostOrderWish {
  balance: number;
  business: Business;
  boostPackage: BoostPackage;
}

/** Placeholder. */
export const useBoostPurchase =
  () =>
  async (_order: BoostOrderWish): Promise<void> => {};
