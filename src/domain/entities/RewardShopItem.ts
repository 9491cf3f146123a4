/*
 * Reads one article of the points shop from the server's JSON into a plain object.
 */
import { filledText, integer, type JsonObject, onlyFlag, sentFlag, sentText, text } from '~/core/utils/json';

/** What the workshop can get for its reward points. */
export interface RewardShopItem {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly category: string;
  readonly pointsCost: number;
  readonly requiresShipping: boolean;
  readonly isActive: boolean;
  readonly applicable: boolean;
  readonly unavailableReason?: string;
  readonly requiresCommercialWaiver: boolean;
  /** The platform's plan that it stands for. */
  readonly giftPlan?: string;
}

export const RewardShopItem = {
  // Flags that were not sent lean towards offering the item: active and applicable, without
  // shipping. The waiver flag is looked for under two names. Since ?? passes over undefined and
  // null but not false, a false under requires_commercial_waiver stands, and
  // requires_purchase_consents is not read then.
  fromJson: (json: JsonObject): RewardShopItem => ({
    id: text(json.id),
    name: sentText(json.name) ?? '',
    description: sentText(json.description) ?? '',
    category: sentText(json.category) ?? '',
    pointsCost: integer(json.points_cost) ?? 0,
    requiresShipping: sentFlag(json.requires_shipping) ?? false,
    isActive: sentFlag(json.is_active) ?? true,
    applicable: sentFlag(json.applicable) ?? true,
    unavailableReason: sentText(json.unavailable_reason),
    requiresCommercialWaiver:
      onlyFlag(json.requires_commercial_waiver) ?? onlyFlag(json.requires_purchase_consents) ?? false,
    giftPlan: filledText(json.gift_plan),
  }),
};
