import type { SupplierCard } from '~/domain/entities/SupplierCard';
import type { SupplierOffer } from '~/domain/entities/SupplierOffer';
import type { SupplierProduct } from '~/domain/entities/SupplierProduct';

const MOST_PIECES = 999;

/** One product on the request list, with the price and the stock that the member saw when it was added. */
export interface SupplierCartLine {
  readonly productId: number;
  readonly supplierId: number;
  readonly supplierName: string;
  readonly partNumber: string;
  readonly name: string;
  readonly brand?: string;
  readonly unitPrice: number;
  readonly stock: number;
  readonly quantity: number;
}

/** The most that can be ordered of what a supplier has. */
export const mostOf = ({ stock }: { readonly stock: number }): number => Math.min(stock, MOST_PIECES);

/** The quantity, as far as the supplier has it. */
export const withinStock = (quantity: number, product: { readonly stock: number }): number =>
  Math.max(1, Math.min(quantity, mostOf(product)));

export const SupplierCartLine = {
  fromOffer: ({ price, distanceKm, proximity, ...offer }: SupplierOffer): SupplierCartLine => ({
    ...offer,
    unitPrice: price,
    quantity: 1,
  }),

  fromProduct: (
    { id, partNumber, name, brand, price, stock }: SupplierProduct,
    supplier: Pick<SupplierCard, 'id' | 'name'>,
    quantity: number,
  ): SupplierCartLine => ({
    productId: id,
    supplierId: supplier.id,
    supplierName: supplier.name,
    partNumber,
    name,
    brand,
    unitPrice: price,
    stock,
    quantity,
  }),

  withQuantity: (line: SupplierCartLine, quantity: number): SupplierCartLine => ({ ...line, quantity }),
};
