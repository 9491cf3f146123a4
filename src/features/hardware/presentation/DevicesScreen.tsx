/*
 * Puts together the devices, the hardware orders and, for some workshops, the catalogue. It first
 * settles who may see it: anyone but the owner gets a locked page, and the lists are never mounted
 * for them. The capability of the business then decides three things alike: whether products are
 * fetched ahead, what the empty device list says, and whether the catalogue appears.
 */
import { useWatch } from '~/core/container';
import { useAhead } from '~/core/data/useAhead';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useIsOwner } from '~/features/auth/useIsOwner';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { Together } from '~/shared/widgets/Together';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { businessDevicesProvider, hardwareOrdersProvider, hardwareProductsProvider } from '../hardwareProviders';
import { DeviceList } from './DeviceList';
import classes from './DevicesScreen.module.css';
import { HardwareCatalogue } from './HardwareCatalogue';
import { HardwareOrderList } from './HardwareOrderList';

const TITLE = 'Cihazlarım';

/** The platform's devices in the workshop, and the way to more of them. */
export function DevicesScreen() {
  const isOwner = useIsOwner();
  const business = useWatch(currentBusinessProvider);
  // Stands before the early return because hooks must run in the same order on every render. The
  // empty list keeps a manager's visit from asking for products.
  useAhead(isOwner && business?.hardwareOrders ? [hardwareProductsProvider] : []);
  // A missing business locks the page too, which lets the code below use it without further
  // checks.
  if (!isOwner || !business) {
    return (
      <LockedPage
        title={TITLE}
        heading="Bu bölüm işletme sahibine özeldir"
        subtitle="Cihazlar ve donanım siparişleri yalnızca Patron rolü tarafından yönetilebilir."
      />
    );
  }
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <Together sources={[businessDevicesProvider, hardwareOrdersProvider]} placeholder={<CentredProgress />}>
        <h2 className={classes.heading}>Cihazlarım</h2>
        <DeviceList canOrder={business.hardwareOrders} />
        <h2 className={classes.heading}>Donanım Siparişlerim</h2>
        <HardwareOrderList />
        {business.hardwareOrders && <HardwareCatalogue business={business} />}
      </Together>
    </Scaffold>
  );
}
