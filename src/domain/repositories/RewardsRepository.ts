import type { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import type { RewardRedemption } from '~/domain/entities/RewardRedemption';
import type { RewardShopItem } from '~/domain/entities/RewardShopItem';
import type { CreateOptions } from './CreateOptions';

/** Where to send a gift; nothing for one that isn't sent. */
export interface GiftShipping {
  readonly shippingName?: string;
  readonly shippingPhone?: string;
  readonly shippingAddress?: string;
}

export interface RewardsRepository {
  getPoints(): Promise<RewardPointsSummary>;
  /** What is offered now, including what this workshop can't take. */
  getShopItems(): Promise<RewardShopItem[]>;
  getRedemptions(): Promise<RewardRedemption[]>;
  createRedemption(itemId: string, shipping?: GiftShipping, options?: CreateOptions): Promise<RewardRedemption>;
}
