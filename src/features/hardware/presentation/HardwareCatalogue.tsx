/*
 * Offers the hardware products and carries an order from the tap to its message. A tap opens the
 * form in a sheet; the form's result is handed to the save, which calls the ordering provider and
 * reports how it went. While that save runs, no product can be tapped. Products that need a
 * partner differ in icon and in showing who supplies them where others show a price.
 */
import devices from 'icon:devices';
import pointOfSale from 'icon:point_of_sale';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Business } from '~/domain/entities/Business';
import type { HardwareProduct } from '~/domain/entities/HardwareProduct';
import type { NewHardwareOrder } from '~/domain/repositories/HardwareRepository';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { hardwareProductsProvider } from '../hardwareProviders';
import { orderHardwareProvider } from '../orderHardwareProvider';
import classes from './DevicesScreen.module.css';
import { HardwareOrderForm } from './HardwareOrderForm';
import { HardwareSection } from './HardwareSection';

/** What the workshop can order. */
export function HardwareCatalogue({ business }: { business: Business }) {
  // Used twice, to open the sheet and to reach the container when the order is sent.
  const context = useAppContext();
  const { saving, save } = useSave();

  // The order is sent from here and not from the form, so `saving` covers the tiles and the
  // wording of both messages stays in one place. The business goes along because the form fills
  // its delivery fields from it.
  const order = (product: HardwareProduct) => {
    const form = <HardwareOrderForm product={product} business={business} />;
    return showAppSheet<NewHardwareOrder>(context, form, (wanted) =>
      save(() => context.container.read(orderHardwareProvider)(wanted), {
        done: `${product.name} siparişi oluşturuldu.`,
        // The reason follows the fixed sentence, so a refused order says both that it failed and
        // why, such as a field that is required.
        failed: (error) => `Sipariş oluşturulamadı. ${errorText(error)}`,
      }),
    );
  };

  return (
    <>
      <h2 className={classes.heading}>Donanım Kataloğu</h2>
      <Note>
        Tablet, stand ve yazıcı paketleri Ravelo tarafından tedarik edilir. Kart POS terminalleri lisanslı ödeme
        kuruluşu iş ortağımız üzerinden sağlanır.
      </Note>
      <HardwareSection source={hardwareProductsProvider}>
        {(product) => (
          <ListTile
            icon={<Icon path={product.requiresPartner ? pointOfSale : devices} color={SignalColor.orange} />}
            title={<b>{product.name}</b>}
            subtitle={
              <>
                {product.description}
                <span className={classes.offer}>
                  <b>{product.requiresPartner ? 'İş ortağı üzerinden' : FormatUtils.tl(product.priceTry)}</b>
                  <b style={{ color: accentText(SignalColor.orange) }}>Sipariş ver</b>
                </span>
              </>
            }
            // One after the other: what is ordered meanwhile would get lost.
            enabled={!saving}
            onTap={() => void order(product)}
          />
        )}
      </HardwareSection>
    </>
  );
}
