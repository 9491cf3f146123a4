/*
 * Reads and changes a workshop's loyalty programme and the reward on a single service order.
 * Starting a programme and applying a reward carry the caller's key through `creates`; ending and
 * reverting carry none and instead give `takes` a way to read the outcome back. Order replies are
 * read by one function, so a reply to an act and a freshly fetched order are interchangeable.
 */
import { dataObject, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { LoyaltyOverview } from '~/domain/entities/LoyaltyOverview';
import { OrderLoyalty } from '~/domain/entities/OrderLoyalty';
import type { LoyaltyRepository, NewLoyaltyProgram } from '~/domain/repositories/LoyaltyRepository';
import { sets } from './acts';
import { creates } from './creates';
import { api } from './requests';
import { takes } from './takes';

const orderLoyaltyIn = (reply: unknown) => OrderLoyalty.fromJson(onlyObject(dataObject(reply).loyalty));

export class ApiLoyaltyRepository implements LoyaltyRepository {
  async overview() {
    return LoyaltyOverview.fromJson(dataObject(await api.get('/loyalty/program')));
  }

  async start(key: string, program: NewLoyaltyProgram) {
    const { threshold, rewardType, rewardValue, maxDiscount, minOrder, showOnProfile } = program;
    // An upper limit goes only with a percentage: an amount of 300 with a limit of 50 is sent with
    // null.
    const rule = {
      visit_threshold: threshold,
      reward_type: rewardType,
      reward_value: rewardValue,
      max_discount_try: rewardType === 'percent' ? (maxDiscount ?? null) : null,
      min_order_try: minOrder ?? null,
      show_on_profile: showOnProfile,
    };
    await api.post('/loyalty/program', rule, creates(key));
  }

  async update(id: number, { status, showOnProfile }: Parameters<LoyaltyRepository['update']>[1]) {
    await api.put(path`/loyalty/program/${id}`, { status, show_on_profile: showOnProfile }, sets);
  }

  async end(id: number) {
    // True when no programme is left, and also when another one has taken its place.
    const hasEnded = async () => (await this.overview()).program?.id !== id;
    await api.post(path`/loyalty/program/${id}/end`, undefined, takes(hasEnded));
  }

  async apply(orderId: string, key: string) {
    return orderLoyaltyIn(await api.post(path`/service-orders/${orderId}/loyalty`, undefined, creates(key)));
  }

  async revert(orderId: string) {
    const order = path`/service-orders/${orderId}`;
    const find = async () => {
      const now = await api.get(order);
      // Answers the whole order reply and not just true, because it is read below as if it were
      // the reply to the DELETE. An order without loyalty data counts as reverted too.
      return orderLoyaltyIn(now)?.state !== 'applied' && now;
    };
    return orderLoyaltyIn(await api.delete(`${order}/loyalty`, undefined, takes(find)));
  }
}
