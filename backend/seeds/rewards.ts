/*
 * Seeds the points that the demo workshop has earned and spent, its past redemption, and the shop
 * where points buy gifts. `entry` and `item` supply the defaults, and their last argument
 * overrides them.
 */
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

type GiftRow = Row & {
  readonly name: string;
  readonly points_cost: number;
  readonly requires_shipping: boolean;
  is_active: boolean;
};

export type PointRow = Row & {
  /**
   * Signed: earnings are positive and spending negative, so the balance is a sum. The four entries
   * make 250 - 300 + 500 + 250 = 700.
   */
  readonly points: number;
  readonly created_at: string;
  /**
   * Set where points are credited before they can be used: the newest 250 are dated 5 days back
   * and become available in 9. Null means no such wait.
   */
  readonly available_at: string | null;
};

/** The demo workshop's points, and what the platform gives for them. */
export function rewards() {
  // `days` goes to `inDays` as it is, so the past needs a minus sign from the caller.
  const entry = (id: number, points: number, reason: string, days: number, more = {}): PointRow => ({
    id,
    business_id: 1,
    points,
    reason,
    description: null,
    created_at: inDays(days),
    available_at: null,
    ...more,
  });
  // `more` has the type `{}`, so the compiler does not catch a misspelt field in it.
  const item = (id: number, name: string, description: string, points_cost: number, more = {}): GiftRow => ({
    id,
    name,
    description,
    points_cost,
    category: 'hediyelik',
    requires_shipping: true,
    is_active: true,
    applicable: true,
    unavailable_reason: null,
    ...more,
  });
  // The redemption, the entry of -300 and the price of 'Usta önlüğü' tell of one purchase; change
  // them together.
  return {
    /** Newest first, like the gifts. */
    points: [
      entry(4, 250, 'referral_signup', -5, { description: 'Çınar Oto Klima', available_at: inDays(9) }),
      entry(3, -300, 'redemption_spend', -21, { description: 'Usta önlüğü' }),
      entry(2, 500, 'referral_retention_3m', -48, { description: 'Deniz Oto Elektrik' }),
      entry(1, 250, 'referral_signup', -96, { description: 'Güven Kaporta' }),
    ],
    redemptions: [
      {
        id: 1,
        business_id: 1,
        item_name: 'Usta önlüğü',
        points_spent: 300,
        status: 'shipped',
        created_at: inDays(-21),
      },
    ] as Row[],
    rewardShop: [
      item(1, 'Usta önlüğü', 'Cepli, yağ tutmaz; işletmenizin adıyla.', 300),
      item(2, 'Çay seti', 'Altı bardak, tabaklarıyla.', 450),
      item(3, 'Lokma takımı', '94 parça, çantasında.', 2_400),
      item(4, 'Vitrinde öne çıkma, 7 gün', 'Hemen başlar.', 400, { category: 'paket', requires_shipping: false }),
      item(6, 'Yakıt çeki, 500 TL', 'Kod e-postayla gelir; bütün istasyonlarda geçer.', 1_600, {
        requires_shipping: false,
      }),
      item(7, 'Çelik termos', 'Bir litre, on iki saat sıcak tutar.', 250),
      item(5, 'Duvar takvimi', 'Stokta kalmadı.', 100, { is_active: false }),
    ],
  };
}
