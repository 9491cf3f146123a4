/*
 * Asks for confirmation and an optional note, then records the customer's agreement by phone for
 * one approval. Confirming starts the save, which keeps the dialog busy and closes it through the
 * saved callback.
 */
import { useAppContext, useLayer } from '~/core/router';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { useChange } from '~/ui/saving/useChange';
import { TextField } from '~/ui/TextField';
import classes from './PhoneApproval.module.css';

/** Records what the customer has agreed to on the phone. */
export function PhoneApproval({ orderId, approvalId }: { orderId: string; approvalId: string }) {
  const ops = useAppContext().container.read(orderOpsRepositoryProvider);
  const { close } = useLayer();
  const note = useTextController();
  const { saving, change } = useChange();

  // The note is read at the time of the call and trimmed, so a note of spaces is sent as an empty
  // text.
  const submit = () =>
    change(() => ops.phoneApprove(orderId, approvalId, note.text.trim()), {
      done: 'Telefon onayı kaydedildi.',
      // Closing belongs to the success: done right after submitting, it would take the typed note
      // away before the outcome is known.
      onSaved: () => close(),
    });

  return (
    <ConfirmDialog
      title="Telefon Onayı"
      confirmLabel="Onayı Kaydet"
      busy={saving}
      onConfirmed={submit}
      confirmKey="approval-phone-confirm"
    >
      <p className={classes.text}>Müşterinin telefonla verdiği onayı kaydedersiniz. Kim girdiği loglanır.</p>
      <TextField controller={note} label="Not (opsiyonel)" autoCapitalize="sentences" dataKey="approval-phone-note" />
    </ConfirmDialog>
  );
}
