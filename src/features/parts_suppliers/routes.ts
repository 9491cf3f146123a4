/*
 * Ties the addresses of suppliers and orders to their screens. Each screen sits behind `import()`,
 * so its code is loaded on demand. Addresses with an id turn it into a number for the screen, and
 * text that is no number becomes 0.
 */
import type { Route } from '~/core/router/routes';
import { parseInteger } from '~/core/utils/json';
import { page } from '~/ui/router/page';

/** The server has no record 0, and says so. */
const recordIn = ({ params }: { readonly params: { readonly id: string } }) => ({ id: parseInteger(params.id) ?? 0 });

/**
 * `cart` would also fit `:id`, and its fixed path stands before that pattern.
 */
export const routes: readonly Route[] = [
  page('/parts-suppliers', async () => (await import('./presentation/PartsSuppliersScreen')).PartsSuppliersScreen),
  page('/parts-suppliers/cart', async () => (await import('./presentation/SupplierCartScreen')).SupplierCartScreen),
  page(
    '/parts-suppliers/:id',
    async () => (await import('./presentation/SupplierDetailScreen')).SupplierDetailScreen,
    recordIn,
  ),
  page('/supplier-orders', async () => (await import('./presentation/SupplierOrdersScreen')).SupplierOrdersScreen),
  page(
    '/supplier-orders/:id',
    async () => (await import('./presentation/SupplierOrderDetailScreen')).SupplierOrderDetailScreen,
    recordIn,
  ),
];
