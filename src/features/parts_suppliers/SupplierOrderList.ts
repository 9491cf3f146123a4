/*
 * Pages through the workshop's supplier orders under one filter, which starts as `open`. `choose`
 * changes the filter and restarts the list, and `load` reads it for each page.
 */
import { PagedList } from '~/core/data/PagedList';
import type { SupplierOrder } from '~/domain/entities/SupplierOrder';
import type { SupplierOrderFilter, SupplierRepository } from '~/domain/repositories/SupplierRepository';

/** What the workshop has ordered of suppliers, by whether it is over. */
export class SupplierOrderList extends PagedList<SupplierOrder> {
  readonly #suppliers: SupplierRepository;
  #filter: SupplierOrderFilter = 'open';

  constructor(suppliers: SupplierRepository) {
    super();
    this.#suppliers = suppliers;
  }

  get filter(): SupplierOrderFilter {
    return this.#filter;
  }

  readonly choose = (filter: SupplierOrderFilter): void => {
    // Choosing the current filter again starts no new load.
    if (filter === this.#filter) return;
    // Set before the restart, because `load` takes the filter from this field.
    this.#filter = filter;
    void this.restart();
  };

  protected load(page: number) {
    return this.#suppliers.orders({ page, status: this.#filter });
  }
}
