import type { AppContext } from '~/core/router';
import { tapHasActed } from '~/core/router/useHastyTaps';
import { showAppSnack } from '~/ui/showAppSnack';
import type { SupplierCartAddResult } from './SupplierCartController';
import type { SupplierCartLine } from './SupplierCartLine';
import { supplierCartProvider } from './supplierCartProvider';

const REFUSALS: Readonly<Record<Exclude<SupplierCartAddResult, 'added'>, string>> = {
  outOfStock: 'Bu parça stokta yok.',
  stockLimit: 'Talep listesindeki adet parçacının stoğuna ulaştı.',
  tooManyLines: 'Bir talepte en çok 50 kalem olabilir.',
};

/** Puts it on the request list, and says what came of it. */
export function addToSupplierCart(context: AppContext, line: SupplierCartLine): void {
  const { container, router } = context;
  const result = container.read(supplierCartProvider.controller).add(line);
  if (result !== 'added') {
    showAppSnack(context, REFUSALS[result], 'warning');
    return;
  }
  // The button stays as it was: the second half of a double tap would order one more.
  tapHasActed();
  showAppSnack(context, 'Talep listesine eklendi.', 'success', {
    actionLabel: 'Talep listesine git',
    onAction: () => void router.push('/parts-suppliers/cart'),
  });
}
