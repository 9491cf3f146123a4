import checklist from 'icon:checklist';
import { useWatch } from '~/core/container';
import { useAppHost } from '~/core/router';
import { Badge, Badged } from '~/ui/Badge';
import { IconButton } from '~/ui/IconButton';
import { supplierCartProvider } from '../supplierCartProvider';

/** The way from an app bar to the request list, with how much is on it. */
export function SupplierCartAction() {
  const { router, messenger } = useAppHost();
  const count = useWatch(supplierCartProvider, (lines) => lines.length);
  const open = () => {
    // It may still offer the way there.
    messenger.hide();
    void router.push('/parts-suppliers/cart');
  };
  return (
    <Badged badge={count > 0 && <Badge label={count} />}>
      <IconButton
        icon={checklist}
        tooltip={count > 0 ? `Talep listesi (${count} kalem)` : 'Talep listesi'}
        onPressed={open}
        dataKey="supplier-cart-action"
      />
    </Badged>
  );
}
