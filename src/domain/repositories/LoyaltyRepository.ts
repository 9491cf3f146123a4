import type { LoyaltyOverview } from '~/domain/entities/LoyaltyOverview';
import type { OrderLoyalty } from '~/domain/entities/OrderLoyalty';

export type LoyaltyRewardType = 'percent' | 'amount';

/** Every so many services of the same vehicle, a discount. Amounts are in lira. */
export interface LoyaltyRule {
  readonly threshold: number;
  readonly rewardType: LoyaltyRewardType;
  /** Percent or lira. */
  readonly rewardValue: number;
  /** The most that a percentage may come to. */
  readonly maxDiscount?: number;
  /** Cheaper jobs don't count. */
  readonly minOrder?: number;
}

export interface NewLoyaltyProgram extends LoyaltyRule {
  readonly showOnProfile: boolean;
}

export interface LoyaltyRepository {
  overview(): Promise<LoyaltyOverview>;
  start(key: string, program: NewLoyaltyProgram): Promise<void>;
  update(id: number, changes: { status?: 'active' | 'paused'; showOnProfile?: boolean }): Promise<void>;
  end(id: number): Promise<void>;
  /** Takes the reward off the order's price. Answers how the order stands then, if the server says so. */
  apply(orderId: string, key: string): Promise<OrderLoyalty | undefined>;
  revert(orderId: string): Promise<OrderLoyalty | undefined>;
}
