import { decimal, type JsonObject, sentFlag, sentText, text } from '~/core/utils/json';

/** What a workshop can order from the platform, such as a tablet. */
export interface HardwareProduct {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  /** Per piece, in lira. */
  readonly priceTry: number;
  /** Card terminals come from a licensed payment institution, at its price. */
  readonly requiresPartner: boolean;
  readonly isActive: boolean;
}

export const HardwareProduct = {
  fromJson: (json: JsonObject): HardwareProduct => ({
    id: text(json.id),
    name: sentText(json.name) ?? '',
    description: sentText(json.description) ?? '',
    priceTry: decimal(json.price_try) ?? 0,
    requiresPartner: sentFlag(json.requires_partner) ?? false,
    isActive: sentFlag(json.is_active) ?? true,
  }),
};
