import checkCircle from 'icon:check_circle-fill';
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { Icon } from '~/ui/Icon';

/** Ends with true when the customer is to be told. */
export function VehicleDelivered() {
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      icon={
        <span data-key="delivery-done-tick">
          <Icon path={checkCircle} size={40} color={rvTokens.successText} />
        </span>
      }
      title="Araç teslim edildi"
      actions={
        <>
          <Button variant="text" onPressed={() => close(false)}>
            Hayır
          </Button>
          <Button onPressed={() => close(true)}>Mesaj Gönder</Button>
        </>
      }
    >
      Müşteriye "Teslim Edildi" mesajı göndermek ister misiniz?
    </Dialog>
  );
}
