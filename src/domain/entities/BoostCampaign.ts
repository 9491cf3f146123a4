import { filledText, isTrue, type JsonObject, onlyNumber, onlyObject, parseDecimal, text } from '~/core/utils/json';
import { lowerTurkish } from '~/core/utils/turkish';

/** The short text that an ad carries. */
export interface BoostCampaign {
  readonly title: string;
  readonly text: string;
  /** Taken down by the platform's moderators. */
  readonly moderationHidden: boolean;
  readonly moderationReason?: string;
  /** In lira, before the discount. */
  readonly previousPrice?: number;
}

const DISCOUNT_CLAIMS = [
  /%\s*\d|\d\s*%/,
  /(^|[^a-zçğıöşü])yüzde\s*\d/,
  /\d[.,]*\s*((tl|₺|lira)\s*)?yerine(?![a-zçğıöşü])/,
  /indirim/,
];

const GROUPED_THOUSANDS = /^\d{1,3}(\.\d{3})+(,\d{1,2})?$/;

export const BoostCampaign = {
  fromJson(json: JsonObject): BoostCampaign {
    const moderation = onlyObject(json.moderation);
    return {
      title: text(json.title),
      text: text(json.text),
      moderationHidden: isTrue(moderation?.hidden),
      moderationReason: filledText(moderation?.reason),
      previousPrice: onlyNumber(json.previous_price),
    };
  },

  toJson: ({ title, text, previousPrice }: BoostCampaign): JsonObject => ({
    title,
    text,
    ...(previousPrice !== undefined && { previous_price: previousPrice }),
  }),

  /** Whether the text promises a discount; it may then only be published with the earlier price. */
  claimsDiscount(text: string): boolean {
    const folded = lowerTurkish(text);
    return DISCOUNT_CLAIMS.some((claim) => claim.test(folded));
  },

  /** Reads a price as typed: "1.500", "₺ 1.500,50". None below one lira. */
  parsePrice(typed: string): number | undefined {
    const digits = typed.replace(/[\s₺]/g, '');
    const ungrouped = GROUPED_THOUSANDS.test(digits) ? digits.replaceAll('.', '') : digits;
    const price = parseDecimal(ungrouped.replaceAll(',', '.'));
    return price !== undefined && price >= 1 ? price : undefined;
  },
};
