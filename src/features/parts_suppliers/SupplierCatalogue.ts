import { PagedList } from '~/core/data/PagedList';
import type { SupplierCard } from '~/domain/entities/SupplierCard';
import type { SupplierProduct } from '~/domain/entities/SupplierProduct';
import type { SupplierRepository } from '~/domain/repositories/SupplierRepository';

/** The products of one supplier, or those that match what is looked for. */
export class SupplierCatalogue extends PagedList<SupplierProduct> {
  /** As the last page that named it had it. */
  supplier: SupplierCard | undefined;
  readonly #suppliers: SupplierRepository;
  readonly #supplierId: number;
  #query = '';

  constructor(suppliers: SupplierRepository, supplierId: number) {
    super();
    this.#suppliers = suppliers;
    this.#supplierId = supplierId;
  }

  get query(): string {
    return this.#query;
  }

  readonly search = (text: string): void => {
    this.#query = text.trim();
    void this.reload();
  };

  protected async load(page: number) {
    const products = await this.#suppliers.products(this.#supplierId, { page, query: this.#query });
    this.supplier = products.supplier ?? this.supplier;
    return products;
  }
}
