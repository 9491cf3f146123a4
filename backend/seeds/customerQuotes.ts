/*
 * Seeds account 1 with requests for quotes as draft, open and accepted, together with what other
 * workshops offered. Each request starts from shared defaults and overrides what differs, and each
 * offer is made the same way by a small helper. Closing times are relative to the present, so the
 * open request with offers is still running whenever the demo starts. The photographs have no
 * file, and the request's trade decides what they show.
 */
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export interface ReceivedOffer {
  readonly id: number;
  readonly quoted_amount: number;
  /**
   * The upper end where the price is a range: the second offer runs from 2,400 to 3,600. Without
   * it, quoted_amount is the only figure.
   */
  readonly quoted_amount_max?: number;
  readonly version: number;
  readonly parts_included: boolean;
  readonly warranty_days?: number;
  readonly duration: { readonly label: string };
  readonly note?: string;
  readonly business: {
    readonly name: string;
    readonly district: string;
    readonly rating_avg: number;
    readonly review_count: number;
  };
}

export type CustomerQuoteRow = Row & {
  readonly account_id: number;
  /**
   * An open request can be past its closing time, as request 4 is by 20 days, so the status alone
   * does not tell whether offers are still awaited.
   */
  status: 'draft' | 'open' | 'accepted' | 'cancelled';
  mode: string;
  trade_key: string;
  city: string;
  district: string | null;
  plate: string | null;
  vehicle: { brand: string | null; model: string | null; year: number | null };
  description: string;
  contact_phone: string | null;
  duration_minutes: number | null;
  business_slugs: string[];
  trade_values: Record<string, unknown>;
  photos: { readonly id: number; readonly file: File | null }[];
  video: File | null;
  /**
   * Null in the draft, which has not been opened for offers.
   */
  offers_close_at: string | null;
  /** Those of other workshops; the demo workshop's own comes from its side. */
  offers: ReceivedOffer[];
  /**
   * The id of an offer, not its place in the list: request 3 holds 3, which is the first of its
   * two offers, at 1,450.
   */
  accepted_offer: number | null;
  /** How many workshops got it, saw it and passed; without it, as many as offer something. */
  reach?: { readonly targets: number; readonly viewed: number; readonly dismissed: number };
};

/**
 * Trades that are missing here get the fallback of motifOf, so 'klima' shows 'mileage' and
 * 'mekanik' shows 'before_repair'.
 */
const MOTIFS: Record<string, string> = { lastik: 'left_side', klima: 'mileage' };

/** What the demo photographs of a request show. */
export const motifOf = ({ trade_key }: CustomerQuoteRow): string => MOTIFS[trade_key] ?? 'before_repair';

/** What the demo customer has asked workshops for. */
export function customerQuotes() {
  // Whatever is in more replaces the default as a whole, because the spread is shallow. That is
  // why the second offer repeats the workshop's name inside business: a district alone would lose
  // the name and the rating.
  const offer = (
    id: number,
    name: string,
    quoted_amount: number,
    more: Partial<ReceivedOffer> = {},
  ): ReceivedOffer => ({
    id,
    quoted_amount,
    version: 1,
    parts_included: true,
    warranty_days: 180,
    duration: { label: '3 saat' },
    business: { name, district: 'Kadıköy', rating_avg: 4.4, review_count: 21 },
    ...more,
  });
  // Has to be spread first in each request, so that the fields after it win. The reach stays the
  // same for all of them: request 4 was seen by 7 of 12 workshops and still has no offer.
  const asked = {
    account_id: 1,
    mode: 'open',
    city: 'İstanbul',
    district: 'Kadıköy',
    plate: '34 ZYN 415',
    vehicle: { brand: 'Renault', model: 'Clio', year: 2019 },
    contact_phone: '05325550155',
    duration_minutes: 120,
    business_slugs: [],
    trade_values: {},
    photos: [],
    video: null,
    offers_close_at: null,
    offers: [],
    accepted_offer: null,
    reach: { targets: 12, viewed: 7, dismissed: 2 },
  };
  return {
    customerQuotes: [
      {
        ...asked,
        id: 2,
        status: 'draft',
        trade_key: 'lastik',
        description: 'Dört mevsim lastik değişimi, rot ve balans ayarı.',
        photos: [{ id: 2, file: null }],
      },
      {
        ...asked,
        id: 1,
        status: 'open',
        trade_key: 'mekanik',
        description: 'Frene basınca direksiyon titriyor, özellikle yokuş aşağı.',
        photos: [{ id: 1, file: null }],
        offers_close_at: inDays(0.05),
        offers: [
          offer(1, 'Yıldız Mekanik', 3_200),
          offer(2, 'Güven Garaj', 2_400, {
            quoted_amount_max: 3_600,
            parts_included: false,
            duration: { label: '2 saat' },
            business: { name: 'Güven Garaj', district: 'Ataşehir', rating_avg: 4.7, review_count: 64 },
          }),
        ],
      },
      {
        ...asked,
        id: 3,
        status: 'accepted',
        trade_key: 'klima',
        description: 'Klima soğutmuyor, gaz kaçağı olabilir.',
        photos: [{ id: 3, file: null }],
        offers_close_at: inDays(-6),
        offers: [
          offer(3, 'Serin Oto Klima', 1_450, { note: 'Kaçak testi fiyata dahil.' }),
          offer(4, 'Buz Klima', 1_900),
        ],
        accepted_offer: 3,
      },
      {
        ...asked,
        id: 4,
        status: 'open',
        trade_key: 'oto_doseme',
        description: 'Sürücü koltuğunun dikişi açıldı, aynı renkte onarılsın.',
        offers_close_at: inDays(-20),
      },
    ] as CustomerQuoteRow[],
    /** What became of a form, by the token that the phone made for it. */
    quoteTokens: new Map<string, number>(),
  };
}
