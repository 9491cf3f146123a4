import type { GlobalSearchResult } from '~/domain/entities/GlobalSearchResult';

/** The kinds of records, in the order in which they are shown. */
export const searchGroups = { vehicles: 'Araçlar', customers: 'Müşteriler', orders: 'İş Emirleri' } as const;

/** How many records of each kind there are, in one line. */
export function foundLine({ vehicles, customers, orders }: GlobalSearchResult): string {
  const counts = [
    [searchGroups.vehicles, vehicles.length],
    [searchGroups.customers, customers.length],
    [searchGroups.orders, orders.length],
  ] as const;
  return counts.flatMap(([title, count]) => (count > 0 ? `${title} (${count})` : [])).join(', ');
}
