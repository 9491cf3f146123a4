import { sumOf } from '~/core/utils/sumOf';
import { toKurus } from '~/core/utils/toKurus';
import type { SupplierCartLine } from './SupplierCartLine';

/** What the workshop wants of one supplier. */
export interface SupplierCartGroup {
  readonly supplierId: number;
  readonly supplierName: string;
  readonly lines: readonly SupplierCartLine[];
  /** By the prices that were seen; the supplier's own count once the request has arrived. */
  readonly total: number;
}

const priceOf = ({ unitPrice, quantity }: SupplierCartLine): number => toKurus(unitPrice * quantity) / 100;

/** Suppliers stand in the order in which they came onto the list, and so do the lines of each. */
export function groupSupplierCart(cart: readonly SupplierCartLine[]): SupplierCartGroup[] {
  const ids = new Set(cart.map(({ supplierId }) => supplierId));
  return [...ids].map((supplierId) => {
    const lines = cart.filter((line) => line.supplierId === supplierId);
    return { supplierId, supplierName: lines.at(-1)?.supplierName ?? '', lines, total: sumOf(lines.map(priceOf)) };
  });
}
