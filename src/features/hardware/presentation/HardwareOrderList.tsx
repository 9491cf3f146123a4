/*
 * Lists the workshop's hardware orders, each with product, quantity, total, date and a pill for
 * its status. The orders appear in the sequence in which the provider delivers them, as nothing is
 * sorted here. Loading and the empty text are handled by the surrounding section.
 */
import deployedCode from 'icon:deployed_code';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { HardwareOrderStatus } from '~/domain/enums/HardwareOrderStatus';
import { hardwareOrderStatusStyle } from '~/shared/statusStyles';
import { RvPill } from '~/shared/widgets/RvPill';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { hardwareOrdersProvider } from '../hardwareProviders';
import classes from './DevicesScreen.module.css';
import { HardwareSection } from './HardwareSection';

/**
 * The amount is the order's own total, shown as it is and not multiplied by the quantity, so "× 2"
 * in the title already counts in it. Only the status "shipped" adds a line about the delivery; the
 * others are told by the pill alone.
 */
export function HardwareOrderList() {
  return (
    <HardwareSection source={hardwareOrdersProvider} empty="Henüz donanım siparişiniz yok.">
      {({ productName, quantity, totalPriceTry, createdAt, status }) => (
        <ListTile
          icon={<Icon path={deployedCode} color={SignalColor.blue} />}
          title={<b>{`${productName} × ${quantity}`}</b>}
          subtitle={
            <>
              {`${FormatUtils.tl(totalPriceTry)} • ${FormatUtils.date(createdAt)}`}
              {status === 'shipped' && (
                <b className={classes.cargo} style={{ color: accentText(SignalColor.orange) }}>
                  Kargo Durumu: Gönderildi — takip bilgisi e-posta ile iletildi.
                </b>
              )}
            </>
          }
          trailing={<RvPill label={HardwareOrderStatus[status].label} color={hardwareOrderStatusStyle(status).color} />}
        />
      )}
    </HardwareSection>
  );
}
