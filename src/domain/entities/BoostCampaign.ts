import { filledText, isTrue, type JsonObject, onlyNumber, onlyObject, text } from '~/core/utils/json';
import { lowerTurkish } from '~/core/utils/turkish';
import { parseAmount } from '~/core/utils/typedNumbers';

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

  /** Reads a price as typed. None below one lira. */
  parsePrice(typed: string): number | undefined {
    const price = parseAmount(typed);
    return price !== undefined && price >= 1 ? price : undefined;
  },
};
