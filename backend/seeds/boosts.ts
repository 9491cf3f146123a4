/*
 * Supplies the demo data for ads: the packages on offer, one ad that has run out, and three
 * submissions at different stages with the platform's staff. Everything is built anew on each
 * call, so dates lie relative to that moment and callers may change the rows they get.
 */
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type BoostRow = Row & {
  readonly boost_type: string;
  status: string;
  readonly starts_at: string;
  /**
   * Can be written, unlike starts_at: an ad's end may move, its beginning may not.
   */
  ends_at: string;
  readonly points: number;
  /**
   * Null for an ad that carries no campaign, like the ended one below.
   */
  campaign: Record<string, unknown> | null;
};

type PackageRow = Row & {
  readonly code: string;
  readonly boost_type: string;
  readonly duration_days: number;
  readonly points_price: number;
  /**
   * Prices are for the whole term, not per week: two weeks cost 360 * 2 = 720 points, ten percent
   * less than two single weeks at 400.
   */
  readonly week_options?: readonly { readonly weeks: number; readonly points_price: number }[];
};

/** Ads that the demo workshop can have for its points, and one that has ended. */
export function boosts() {
  // Fills in what the packages share. The price in money is a quarter of the points, so 400 points
  // make 100. The extra fields are spread last and may replace any of these values.
  const offered = (
    id: number,
    code: string,
    name: string,
    boost_type: string,
    points_price: number,
    more = {},
  ): PackageRow => ({
    id,
    code,
    name,
    boost_type,
    points_price,
    duration_days: 7,
    duration_label: '7 gün',
    price_amount: points_price / 4,
    coming_soon: false,
    ...more,
  });
  // The ended ad ran from day -30 to day -23, the seven days and 400 points of the first package.
  // Submissions differ in shape by display_status: a decision note, a review promise or a report.
  return {
    boostPackages: [
      offered(1, 'district_boost_weekly', 'İlçende öne çık', 'district_boost', 400, {
        description: 'İlçendeki aramalarda ilk sıralarda görünürsün.',
        week_options: [
          { weeks: 1, points_price: 400 },
          ...[2, 4, 8].map((weeks) => ({
            weeks,
            points_price: 360 * weeks,
            total_discount_percent: 10,
            week_discount_percent: 10,
          })),
        ],
      }),
      offered(2, 'ana_sayfa_7', 'Ana Sayfa Vitrini', 'homepage_featured', 600, {
        description: 'Müşterilerin ana sayfasında görünürsün.',
      }),
      offered(3, 'kampanya_7', 'Kampanya duyurusu', 'campaign_announcement', 500, {
        description: 'Kampanyan vitrininde ve listelerde görünür.',
      }),
    ],
    boosts: [
      {
        id: 1,
        business_id: 1,
        package_name: 'İlçende öne çık',
        boost_type: 'district_boost',
        status: 'expired',
        starts_at: inDays(-30),
        ends_at: inDays(-23),
        points: 400,
        source: 'points',
        campaign: null,
      },
    ] as BoostRow[],
    /** Ads that the platform's staff looks at before customers do. */
    adSubmissions: [
      {
        id: 1,
        business_id: 1,
        package: { name: 'Kampanya duyurusu' },
        display_status: 'changes_requested',
        display_label: 'Düzeltme istendi',
        content: { headline: 'Kış bakımı', body: 'Antifriz, akü ve fren kontrolü bir arada.' },
        decision: { note: 'Görseldeki telefon numarasını kaldırın.' },
        boost: { points_spent: 500 },
      },
      {
        id: 2,
        business_id: 1,
        package: { name: 'Ana Sayfa Vitrini' },
        display_status: 'in_review',
        display_label: 'İncelemede',
        content: { headline: 'Aynı gün fren bakımı' },
        review_promise: 'Aynı iş günü içinde inceliyoruz.',
      },
      {
        id: 3,
        business_id: 1,
        package: { name: 'İlçende öne çık' },
        display_status: 'ended',
        display_label: 'Bitti',
        report: { impressions: 1500, clicks: 42, measure: 'list' },
      },
    ] as Row[],
  };
}
