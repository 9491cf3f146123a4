import { useChange } from '~/core/data/useChange';
import { unlessDone } from '~/core/network/repeatLost';
import { useAppContext, useLayer } from '~/core/router';
import { ConfirmDialog } from '~/core/widgets/ConfirmDialog';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import classes from './PhoneApproval.module.css';

/** Records what the customer has agreed to on the phone. */
export function PhoneApproval({ orderId, approvalId }: { orderId: string; approvalId: string }) {
  const ops = useAppContext().container.read(orderOpsRepositoryProvider);
  const { close } = useLayer();
  const note = useTextController();
  const { saving, change } = useChange();

  const submit = () => {
    const typed = note.text.trim();
    const isApproved = async () =>
      (await ops.getApprovals(orderId)).some(
        (approval) => approval.id === approvalId && ApprovalRequest.isPhoneApproved(approval, typed),
      );
    return change(() => unlessDone(isApproved, () => ops.phoneApprove(approvalId, typed)), {
      done: 'Telefon onayı kaydedildi.',
      onSaved: () => close(),
    });
  };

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
