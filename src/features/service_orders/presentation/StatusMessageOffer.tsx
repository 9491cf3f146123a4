import { useWatch } from '~/core/container';
import { useLayer } from '~/core/router';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { vehicleProvider } from '~/features/providers/vehicles';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

export type StatusMessageAnswer = 'undo' | 'no' | 'send';

interface StatusMessageOfferProps {
  /** On a slow line, the page of another one may be open by now. */
  vehicleId: string;
  /** The one that the order has now. */
  status: ServiceOrderStatus;
  template: NotificationTemplateType;
  /** For a status that a slip of the finger may have set. */
  canUndo: boolean;
}

/** Says that the status is changed, and asks whether to tell the customer. */
export function StatusMessageOffer({ vehicleId, status, template, canUndo }: StatusMessageOfferProps) {
  const { close } = useLayer<StatusMessageAnswer>();
  const whose = useWatch(vehicleProvider(vehicleId), ({ value }) => (value ? `${value.plateDisplay}: ` : ''));
  return (
    <Dialog
      title={`Durum: ${ServiceOrderStatus[status].label}`}
      actions={
        <>
          {canUndo && (
            <Button variant="text" onPressed={() => close('undo')} dataKey="status-undo">
              Geri al
            </Button>
          )}
          <Button variant="text" onPressed={() => close('no')}>
            Hayır
          </Button>
          <Button onPressed={() => close('send')}>Bildirim Gönder</Button>
        </>
      }
    >
      {`${whose}Müşteriye "${NotificationTemplateType[template].label}" bildirimi göndermek ister misiniz?`}
    </Dialog>
  );
}
