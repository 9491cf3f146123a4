import type { AppContext } from '~/core/router';
import { path } from '~/core/utils/path';
import { supplierRepositoryProvider } from '~/data/providers/supplierRepositoryProvider';
import { showSaveSuccess } from '~/ui/showAppSnack';
import type { SupplierCartGroup } from './groupSupplierCart';
import { supplierCartProvider } from './supplierCartProvider';

/**
 * Orders what the list holds of one supplier and opens the order, unless the member has gone on to something else.
 * False when that has failed: the list says why.
 */
export async function sendSupplierRequest(
  { container, messenger, router, place }: Omit<AppContext, 'mounted'>,
  group: SupplierCartGroup,
): Promise<boolean> {
  const cart = container.read(supplierCartProvider.controller);
  const sent = await cart.requestTo(group.supplierId).send(container.read(supplierRepositoryProvider), group);
  // Another member may have signed in meanwhile, who has nothing to do with it.
  if (!sent || container.read(supplierCartProvider.controller) !== cart) return false;
  cart.clearSupplier(group);
  showSaveSuccess({ messenger }, sent.message);
  if (router.stack.state.at(-1)?.id === place?.id) void router.push(path`/supplier-orders/${sent.order.id}`);
  return true;
}
