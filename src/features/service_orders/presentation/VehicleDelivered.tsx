import checkCircle from 'icon:check_circle-fill';
import qrCodeScanner from 'icon:qr_code_scanner';
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { Icon } from '~/ui/Icon';

/** What the customer gets along with the vehicle. */
export type Parting = 'no' | 'card' | 'send';

/** Ends with what the user has chosen. */
export function VehicleDelivered({ offersCard }: { offersCard: boolean }) {
  const { close } = useLayer<Parting>();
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
          <Button variant="text" onPressed={() => close('no')}>
            Hayır
          </Button>
          {offersCard && (
            <Button
              variant="outlined"
              icon={qrCodeScanner}
              onPressed={() => close('card')}
              dataKey="delivery-give-card"
            >
              Bakım kartı ver
            </Button>
          )}
          <Button onPressed={() => close('send')}>Mesaj Gönder</Button>
        </>
      }
    >
      {offersCard
        ? 'Müşteriye bakım kartı verin ya da "Teslim Edildi" mesajı gönderin.'
        : 'Müşteriye "Teslim Edildi" mesajı göndermek ister misiniz?'}
    </Dialog>
  );
}
