import { filledText, type JsonObject, text } from '~/core/utils/json';
import { SupplierOffer } from './SupplierOffer';

/** One part, with all who have it. */
export interface PartGroup {
  readonly partNumber: string;
  /** However a supplier writes the number. */
  readonly partNumberNormalized: string;
  readonly name: string;
  readonly brand?: string;
  /** The cheapest first. */
  readonly offers: readonly SupplierOffer[];
}

export const PartGroup = {
  fromJson: (json: JsonObject): PartGroup => ({
    partNumber: text(json.part_number),
    partNumberNormalized: text(json.part_number_normalized),
    name: text(json.name),
    brand: filledText(json.brand),
    offers: SupplierOffer.fromList(json.offers),
  }),
};
