/*
 * Offers the pick-up and the cancelling of an order, as far as the flags on the order allow. Both
 * go through `act`, which runs the repository call inside `useSave` and then shows the message
 * from the server's answer. Cancelling asks first; picking up does not. While a save runs,
 * `saving` disables both buttons.
 */
import cancelIcon from 'icon:cancel';
import checkCircle from 'icon:check_circle';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { supplierRepositoryProvider } from '~/data/providers/supplierRepositoryProvider';
import type { SupplierOrder, SupplierOrderResult } from '~/domain/entities/SupplierOrder';
import type { SupplierRepository } from '~/domain/repositories/SupplierRepository';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { supplierFailureText } from '../supplierFailures';
import classes from './SupplierOrderActions.module.css';

/** What the server lets the workshop do with the order now. */
export function SupplierOrderActions({ order }: { order: SupplierOrder }) {
  const context = useAppContext();
  const { container } = context;
  const { saving, save } = useSave();
  // The two flags are independent of each other here: both buttons, one or none may appear. They
  // are read from the order and not worked out from its status.
  const { id, reference, canCancel, canMarkPickedUp } = order;

  // Takes the write as a function of the repository, so that the two actions share one way of
  // saving, reporting and failing.
  const act = async (write: (suppliers: SupplierRepository) => Promise<SupplierOrderResult>) => {
    // A write that rejects never reaches the success message; the failure goes on to `save`, which
    // words it with `supplierFailureText`.
    const change = async () => {
      const { message } = await write(container.read(supplierRepositoryProvider));
      // Said also to who has left the page meanwhile.
      showSaveSuccess(context, message);
    };
    await save(change, { failed: supplierFailureText });
  };
  // The reference stands in the question, so the user can see which order is about to go.
  const cancel = async () => {
    const isSure = await confirmDestructive(context, {
      title: 'Talep iptal edilsin mi?',
      message: `${reference} iptal edilir ve parçacıya bildirilir. Bu işlem geri alınamaz.`,
      label: 'Talebi iptal et',
    });
    // The page may have been left while the question stood open. An answer given after that must
    // not start a cancellation, hence the second condition.
    if (isSure && context.mounted) await act((suppliers) => suppliers.cancel(id));
  };
  return (
    <div className={classes.actions}>
      {canMarkPickedUp && (
        <Button
          icon={checkCircle}
          enabled={!saving}
          onPressed={() => void act((suppliers) => suppliers.pickedUp(id))}
          dataKey="supplier-order-picked-up"
        >
          Teslim aldım
        </Button>
      )}
      {canCancel && (
        <Button
          variant="outlined"
          color={SignalColor.red}
          icon={cancelIcon}
          enabled={!saving}
          onPressed={() => void cancel()}
          dataKey="supplier-order-cancel"
        >
          İptal et
        </Button>
      )}
    </div>
  );
}
