import { provider } from '~/core/container';
import { isSettled } from '~/core/data/outcome';
import { boostRepositoryProvider } from '~/data/providers/boostRepositoryProvider';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import type { BoostOrder, BoostRepository } from '~/domain/repositories/BoostRepository';
import type { PurchaseExtras } from './purchaseExtras';

export interface AdOrder extends PurchaseExtras {
  readonly packageCode: string;
  readonly weeks: number;
  readonly campaign?: BoostCampaign;
}

interface SentOrder {
  readonly order: AdOrder;
  readonly idempotencyKey: string;
  /** While it is on its way. */
  reply?: Promise<BusinessBoost>;
}

const requestOf = ({ order: { creative, ...order }, idempotencyKey }: SentOrder): BoostOrder => ({
  ...order,
  creative: creative?.picture,
  creativeFileName: creative?.name,
  idempotencyKey,
});

/**
 * Buys ads, and never takes the points twice: an order whose outcome is unknown is sent again to the letter, under its
 * key, until the server has said yes or no. Till then a workshop orders nothing else of that package.
 */
export class AdPurchases {
  readonly #boosts: BoostRepository;
  readonly #sent = new Map<string, SentOrder>();
  /** For a sheet that still shows the order as open. */
  readonly #bought = new WeakMap<AdOrder, BusinessBoost>();

  constructor(boosts: BoostRepository) {
    this.#boosts = boosts;
  }

  /** The order of that package whose outcome is unknown. */
  unsettled(businessId: string, packageCode: string): AdOrder | undefined {
    return this.#sent.get(`${businessId}:${packageCode}`)?.order;
  }

  /** Who asks again while the order is on its way, or for the very order that has been settled since, gets that ad. */
  async buy(businessId: string, order: AdOrder): Promise<BusinessBoost> {
    const bought = this.#bought.get(order);
    if (bought) return bought;
    const place = `${businessId}:${order.packageCode}`;
    const earlier = this.#sent.get(place);
    const sent: SentOrder = earlier ?? { order, idempotencyKey: `mob-${crypto.randomUUID()}` };
    this.#sent.set(place, sent);
    sent.reply ??= this.#send(place, sent, earlier !== undefined);
    return sent.reply;
  }

  async #send(place: string, sent: SentOrder, isRepeated: boolean): Promise<BusinessBoost> {
    try {
      const boost = await this.#boosts.purchase(requestOf(sent));
      this.#bought.set(sent.order, boost);
      this.#sent.delete(place);
      return boost;
    } catch (error) {
      if (isSettled(error, isRepeated)) this.#sent.delete(place);
      throw error;
    } finally {
      sent.reply = undefined;
    }
  }
}

/** An open order is the workshop's: it outlives its sheet, and also the session of whoever has sent it. */
export const adPurchasesProvider = provider((ref) => new AdPurchases(ref.watch(boostRepositoryProvider)), {
  name: 'adPurchases',
});
