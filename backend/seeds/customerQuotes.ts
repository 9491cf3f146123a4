import { inDays } from '../figures.ts';
import type { Row } from '../world.ts';

export interface ReceivedOffer {
  readonly id: number;
  readonly quoted_amount: number;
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
  offers_close_at: string | null;
  /** Those of other workshops; the demo workshop's own comes from its side. */
  offers: ReceivedOffer[];
  accepted_offer: number | null;
};

/** What the demo customer has asked workshops for. */
export function customerQuotes() {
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
  return {
    customerQuotes: [
      {
        id: 1,
        account_id: 1,
        status: 'open',
        mode: 'open',
        trade_key: 'mekanik',
        city: 'İstanbul',
        district: 'Kadıköy',
        plate: '34 ZYN 415',
        vehicle: { brand: 'Renault', model: 'Clio', year: 2019 },
        description: 'Frene basınca direksiyon titriyor, özellikle yokuş aşağı.',
        contact_phone: '05325550155',
        duration_minutes: 120,
        business_slugs: [],
        trade_values: {},
        photos: [{ id: 1, file: null }],
        video: null,
        offers_close_at: inDays(0.05),
        offers: [
          offer(1, 'Yıldız Mekanik', 3_200),
          offer(2, 'Güven Garaj', 2_400, {
            quoted_amount_max: 3_600,
            parts_included: false,
            duration: { label: '2 saat' },
          }),
        ],
        accepted_offer: null,
      },
    ] as CustomerQuoteRow[],
    /** What became of a form, by the token that the phone made for it. */
    quoteTokens: new Map<string, number>(),
  };
}
