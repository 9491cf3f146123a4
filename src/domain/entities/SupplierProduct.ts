import type { ListPage } from '~/core/data/PagedList';
import { decimal, filledText, integer, type JsonObject, onlyObject, text } from '~/core/utils/json';
import { SupplierCard } from './SupplierCard';
import { SupplierOffer } from './SupplierOffer';
import { pageOf } from './supplierJson';

/** What a supplier has on the shelf. Prices include VAT. */
export interface SupplierProduct {
  readonly id: number;
  readonly partNumber: string;
  readonly name: string;
  readonly brand?: string;
  /** Which vehicles it fits, in the supplier's words. */
  readonly compatibleVehicles?: string;
  readonly price: number;
  readonly stock: number;
  /** The same part elsewhere, the cheapest first. */
  readonly comparisons: readonly SupplierOffer[];
}

export const SupplierProduct = {
  fromJson: (json: JsonObject): SupplierProduct => ({
    id: integer(json.id) ?? 0,
    partNumber: text(json.part_number),
    name: text(json.name),
    brand: filledText(json.brand),
    compatibleVehicles: filledText(json.compatible_vehicles),
    price: decimal(json.price_try) ?? 0,
    stock: integer(json.stock_qty) ?? 0,
    comparisons: SupplierOffer.fromList(json.comparisons),
  }),
};

export interface SupplierProductPage extends ListPage<SupplierProduct> {
  /** Whose products these are. */
  readonly supplier?: SupplierCard;
}

export const SupplierProductPage = {
  fromReply(reply: JsonObject): SupplierProductPage {
    const supplier = onlyObject(reply.supplier);
    return { ...pageOf(reply, SupplierProduct.fromJson), supplier: supplier && SupplierCard.fromJson(supplier) };
  },
};
