import { decimal, filledText, integer, isTrue, onlyObject } from '~/core/utils/json';
import { openVocabulary } from '~/domain/enums/openVocabulary';
import { QuoteMediaInfo } from './QuoteMediaInfo';
import { flag, time } from './readers';

/** The signed-in workshop's own offer on a customer's request. Amounts are in lira, VAT included. */
export interface QuoteOffer {
  readonly status: string;
  readonly offerType: string;
  /** Of a range, the lower end. */
  readonly quotedAmount?: number;
  readonly quotedAmountMax?: number;
  /** The first price, before the workshop went down with it. */
  readonly discountedFrom?: number;
  /** Whether the member may see amounts: the server leaves them out otherwise. */
  readonly amountVisible: boolean;
  readonly partsIncluded?: boolean;
  readonly warrantyDays?: number;
  readonly durationValue?: number;
  readonly durationUnit?: string;
  /** When the vehicle may come at the earliest. */
  readonly slotAt?: Temporal.Instant;
  readonly note?: string;
  readonly revisedCount: number;
  readonly rejectedReason?: string;
  readonly canRevise?: boolean;
  readonly canWithdraw?: boolean;
  readonly revisionsLeft?: number;
  /** No tyre will be older than that. */
  readonly dotMinYear?: number;
  readonly media?: QuoteMediaInfo;
  readonly mediaHidden: boolean;
  readonly canEditMedia: boolean;
}

const typeLabel = openVocabulary({
  fixed: 'Sabit fiyat',
  range: 'Fiyat aralığı',
  onsite_assessment: 'Aracı görmem gerek',
});

const statusLabel = openVocabulary({
  submitted: 'Gönderildi',
  revised: 'Güncellendi',
  accepted: 'Kabul edildi',
  rejected: 'Seçilmedi',
  withdrawn: 'Geri çekildi',
  expired: 'Süresi doldu',
});

/** How long the work takes, in the order in which the units are offered. */
export const quoteDurationUnits = { minute: 'dakika', hour: 'saat', day: 'gün' };

const UNITS = new Map(Object.entries(quoteDurationUnits));

export const QuoteOffer = {
  tryParse(value: unknown): QuoteOffer | undefined {
    const json = onlyObject(value) ?? {};
    if (filledText(json.id) === undefined) return undefined;
    const duration = onlyObject(json.duration) ?? {};
    return {
      status: filledText(json.status) ?? 'submitted',
      offerType: filledText(json.offer_type) ?? 'fixed',
      quotedAmount: decimal(json.quoted_amount),
      quotedAmountMax: decimal(json.quoted_amount_max),
      discountedFrom: decimal(json.discounted_from),
      amountVisible: 'quoted_amount' in json,
      partsIncluded: flag(json.parts_included),
      warrantyDays: integer(json.warranty_days),
      durationValue: integer(duration.value ?? json.duration_value),
      durationUnit: filledText(duration.unit ?? json.duration_unit),
      slotAt: time(json.slot_at),
      note: filledText(json.note),
      revisedCount: integer(json.revised_count) ?? Number(isTrue(json.revised)),
      rejectedReason: filledText(json.rejected_reason),
      canRevise: flag(json.can_revise),
      canWithdraw: flag(json.can_withdraw),
      revisionsLeft: integer(json.revisions_left),
      dotMinYear: integer(json.dot_min_year),
      media: QuoteMediaInfo.tryParse(json.media),
      mediaHidden: flag(json.media_hidden) ?? false,
      canEditMedia: flag(json.can_edit_media) ?? false,
    };
  },

  isAccepted: ({ status }: QuoteOffer): boolean => status === 'accepted',

  /** The customer can still take it. */
  isActive: ({ status }: QuoteOffer): boolean => status === 'submitted' || status === 'revised',

  /** "3 saat" */
  durationLabel({ durationValue, durationUnit = '' }: QuoteOffer): string | undefined {
    const unit = UNITS.get(durationUnit);
    return unit && durationValue !== undefined ? `${durationValue} ${unit}` : undefined;
  },

  typeLabelTr: ({ offerType }: QuoteOffer): string => typeLabel(offerType),

  statusLabelTr: ({ status }: QuoteOffer): string => statusLabel(status),
};
