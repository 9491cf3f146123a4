import { decimal, filledText, integer, type JsonObject, records, text } from '~/core/utils/json';

/** One supplier's product for a part that somebody looks for. Prices include VAT. */
export interface SupplierOffer {
  readonly productId: number;
  readonly supplierId: number;
  readonly supplierName: string;
  /** From the workshop, as far as both places are known. */
  readonly distanceKm?: number;
  /** "same_district", "same_city" or something farther. */
  readonly proximity: string;
  readonly partNumber: string;
  readonly name: string;
  readonly brand?: string;
  readonly price: number;
  readonly stock: number;
}

export const SupplierOffer = {
  fromJson: (json: JsonObject): SupplierOffer => ({
    productId: integer(json.product_id) ?? 0,
    supplierId: integer(json.supplier_id) ?? 0,
    supplierName: text(json.supplier_name),
    distanceKm: decimal(json.distance_km),
    proximity: filledText(json.proximity) ?? 'nearby',
    partNumber: text(json.part_number),
    name: text(json.name),
    brand: filledText(json.brand),
    price: decimal(json.price_try) ?? 0,
    stock: integer(json.stock_qty) ?? 0,
  }),

  /** The cheapest first. */
  fromList: (value: unknown): SupplierOffer[] =>
    records(value, SupplierOffer.fromJson).sort((a, b) => a.price - b.price),
};
