import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { AppSelectField } from '~/core/widgets/AppSelectField';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { cancelReasons } from '../leadOptions';
import { itemsOf } from './itemsOf';

/** Why a lead is cancelled; none when the member thinks better of it. */
export const askCancelReason = ({ router }: AppContext): Promise<string | undefined> => router.show(<CancelDialog />);

function CancelDialog() {
  const { close, dismiss } = useLayer<string>();
  const [reason, setReason] = useState<string>('isi_kendim_yaptim');
  return (
    <Dialog
      title="İlanı İptal Et"
      actions={
        <>
          <Button variant="text" onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button color={SignalColor.red} onPressed={() => close(reason)} dataKey="pool-cancel-confirm">
            İptal Et
          </Button>
        </>
      }
    >
      <AppSelectField
        label="İptal nedeni"
        value={reason}
        items={itemsOf(cancelReasons)}
        onChanged={(chosen) => chosen && setReason(chosen)}
        dataKey="pool-cancel-reason"
      />
    </Dialog>
  );
}
