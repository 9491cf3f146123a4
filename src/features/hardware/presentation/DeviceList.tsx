/*
 * Lists the devices registered for the workshop, each with an icon for its type, its serial number
 * and a pill for its status. Loading and the empty case are left to the section around it; this
 * component only supplies the text for the latter and draws a single record.
 */
import dock from 'icon:mobile_dock';
import pointOfSale from 'icon:point_of_sale';
import print from 'icon:print';
import tablet from 'icon:tablet';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { DeviceStatus } from '~/domain/enums/DeviceStatus';
import { DeviceType } from '~/domain/enums/DeviceType';
import { deviceStatusStyle } from '~/shared/statusStyles';
import { RvPill } from '~/shared/widgets/RvPill';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { businessDevicesProvider } from '../hardwareProviders';
import classes from './DevicesScreen.module.css';
import { HardwareSection } from './HardwareSection';

/**
 * Keyed by the whole of `DeviceType`, so a type added there does not compile until it has an icon
 * here.
 */
const icons: Readonly<Record<DeviceType, string>> = { tablet, stand: dock, printer: print, terminal: pointOfSale };

/**
 * Stands alone or as the start of a longer sentence, see below.
 */
const NONE = 'Henüz kayıtlı cihazınız yok.';

/**
 * `canOrder` changes only the empty text: the hint at the catalogue is left out where the screen
 * shows no catalogue. Terminals get an extra line under their serial number saying that a partner
 * supplies them.
 */
export function DeviceList({ canOrder }: { canOrder: boolean }) {
  return (
    <HardwareSection
      source={businessDevicesProvider}
      empty={canOrder ? `${NONE} Katalogdan sipariş oluşturabilirsiniz.` : NONE}
    >
      {({ deviceType, name, serialNumber, status }) => (
        <ListTile
          icon={
            <Icon
              path={icons[deviceType]}
              size={30}
              color={rvTokens.textPrimary}
              label={DeviceType[deviceType].label}
            />
          }
          title={<b>{name}</b>}
          subtitle={
            <>
              Seri No: {serialNumber}
              {deviceType === 'terminal' && (
                <i className={classes.partner}>Lisanslı ödeme kuruluşu iş ortağı üzerinden sağlanır</i>
              )}
            </>
          }
          trailing={<RvPill label={DeviceStatus[status].label} color={deviceStatusStyle(status).color} />}
        />
      )}
    </HardwareSection>
  );
}
