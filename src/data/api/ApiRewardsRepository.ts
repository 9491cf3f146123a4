/*
 * Reads the points account, the gifts on offer and past redemptions, and redeems a gift. Each
 * method is a single request whose reply becomes entities. The balance is not checked here before
 * redeeming: the backend refuses a gift that costs too much, and the caller gets that error.
 */
import { one, parseInteger } from '~/core/utils/json';
import { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import { RewardRedemption } from '~/domain/entities/RewardRedemption';
import { RewardShopItem } from '~/domain/entities/RewardShopItem';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { GiftShipping, RewardsRepository } from '~/domain/repositories/RewardsRepository';
import { creates } from './creates';
import { readList } from './readList';
import { api } from './requests';

export class ApiRewardsRepository implements RewardsRepository {
  async getPoints() {
    return RewardPointsSummary.fromJson(one(await api.get('/rewards/points')));
  }

  async getShopItems() {
    const items = readList(await api.get('/rewards/shop'), RewardShopItem.fromJson);
    // Gifts that are switched off are dropped after parsing, so callers do not meet them.
    return items.filter(({ isActive }) => isActive);
  }

  async getRedemptions() {
    return readList(await api.get('/rewards/redemptions'), RewardRedemption.fromJson);
  }

  async createRedemption(
    itemId: string,
    { shippingName, shippingPhone, shippingAddress }: GiftShipping = {},
    { idempotencyKey }: CreateOptions = {},
  ) {
    // The id '4' goes out as 4, and one that is no integer as it is. Missing shipping details
    // become null because undefined would drop their keys from the JSON.
    const redemption = {
      item_id: parseInteger(itemId) ?? itemId,
      shipping_name: shippingName ?? null,
      shipping_phone: shippingPhone ?? null,
      shipping_address: shippingAddress ?? null,
    };
    const made = await api.post('/rewards/redemptions', redemption, creates(idempotencyKey));
    return RewardRedemption.fromJson(one(made));
  }
}
