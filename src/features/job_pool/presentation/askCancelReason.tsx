/*
 * Asks for a reason in a dialog and resolves to the key of the chosen entry, not to its label. The
 * dialog hands that key to the router through close.
 */
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { AppSelectField } from '~/ui/AppSelectField';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { itemsOf } from '~/ui/itemsOf';
import { cancelReasons } from '../leadOptions';

/** Why a lead is cancelled; none when the member thinks better of it. */
export const askCancelReason = ({ router }: AppContext): Promise<string | undefined> => router.show(<CancelDialog />);

function CancelDialog() {
  const { close } = useLayer<string>();
  // Starts with a key set, so confirming at once still gives a reason. An empty choice in the
  // select is ignored, so this stays a string.
  const [reason, setReason] = useState<string>('isi_kendim_yaptim');
  return (
    <ConfirmDialog
      title="İlanı İptal Et"
      confirmLabel="İptal Et"
      isDestructive
      onConfirmed={() => close(reason)}
      confirmKey="pool-cancel-confirm"
    >
      <AppSelectField
        label="İptal nedeni"
        value={reason}
        items={itemsOf(cancelReasons)}
        onChanged={(chosen) => chosen && setReason(chosen)}
        dataKey="pool-cancel-reason"
      />
    </ConfirmDialog>
  );
}
