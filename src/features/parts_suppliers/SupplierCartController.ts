import { StateController } from '~/core/container';
import type { SupplierCartGroup } from './groupSupplierCart';
import { mostOf, SupplierCartLine, withinStock } from './SupplierCartLine';
import { SupplierRequest } from './SupplierRequest';

const MOST_LINES = 50;

export type SupplierCartAddResult = 'added' | 'outOfStock' | 'stockLimit' | 'tooManyLines';

/** The request list: what the workshop is about to order, of several suppliers. */
export class SupplierCartController extends StateController<readonly SupplierCartLine[]> {
  readonly #requests = new Map<number, SupplierRequest>();

  constructor() {
    super([]);
  }

  /** What goes with the lines of this supplier, for as long as there are any. */
  requestTo(supplierId: number): SupplierRequest {
    const known = this.#requests.get(supplierId);
    if (known) return known;
    const request = new SupplierRequest();
    this.#requests.set(supplierId, request);
    return request;
  }

  add(line: SupplierCartLine): SupplierCartAddResult {
    if (line.stock < 1) return 'outOfStock';
    const known = this.state.find(({ productId }) => productId === line.productId);
    if (known) {
      if (known.quantity >= mostOf(known)) return 'stockLimit';
      this.setQuantity(line.productId, known.quantity + line.quantity);
      return 'added';
    }
    const lines = this.state.filter(({ supplierId }) => supplierId === line.supplierId);
    if (lines.length >= MOST_LINES) return 'tooManyLines';
    this.state = [...this.state, SupplierCartLine.withQuantity(line, withinStock(line.quantity, line))];
    return 'added';
  }

  /** Less than one piece is none. */
  setQuantity(productId: number, quantity: number): void {
    this.#keep(
      this.state.flatMap((line) => {
        if (line.productId !== productId) return [line];
        return quantity < 1 ? [] : [SupplierCartLine.withQuantity(line, withinStock(quantity, line))];
      }),
    );
  }

  remove(productId: number): void {
    this.setQuantity(productId, 0);
  }

  /** The supplier has the request. What was added while it was on its way makes a new one. */
  clearSupplier({ supplierId, lines: sent }: SupplierCartGroup): void {
    this.#requests.delete(supplierId);
    this.#keep(
      this.state.flatMap((line) => {
        const quantity = line.quantity - (sent.find(({ productId }) => productId === line.productId)?.quantity ?? 0);
        return quantity < 1 ? [] : [SupplierCartLine.withQuantity(line, quantity)];
      }),
    );
  }

  #keep(lines: readonly SupplierCartLine[]): void {
    for (const id of this.#requests.keys()) {
      if (!lines.some(({ supplierId }) => supplierId === id)) this.#requests.delete(id);
    }
    this.state = lines;
  }
}
