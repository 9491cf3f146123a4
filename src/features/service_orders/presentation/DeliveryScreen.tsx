/*
 * Checks the right to deliver, then loads the order together with its readiness and the sources of
 * its price, and hands the order to the form. The form holds the actual delivery; this screen only
 * decides whether it may appear.
 */
import errorCircle from 'icon:error';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { priceSources } from '~/features/order_ops/orderOpsProviders';
import { latestOrderProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { Scaffold } from '~/ui/Scaffold';
import { deliveryReadinessProvider } from '../deliveryReadinessProvider';
import { DeliveryForm } from './DeliveryForm';

const TITLE = 'Aracı Teslim Et';

/** Hands a vehicle over to whoever fetches it, and so closes its order. */
export function DeliveryScreen({ id }: { id: string }) {
  const mayDeliver = useRight(RolePermissions.canDeliverVehicle);
  // Returning here keeps RecordPage from being mounted, so without the right neither the order nor
  // the data beside it is requested by this page. The locked page names the permission to ask the
  // owner for.
  if (!mayDeliver) {
    return (
      <LockedPage
        title={TITLE}
        heading="Araç teslimi yetkiniz yok"
        subtitle="Aracı teslim etmek için «Aracı teslim etme» yetkisi gerekir. Yetki için işletme sahibinize başvurun. Siz araç bilgisi ve fotoğraf ekleyebilirsiniz."
      />
    );
  }
  return (
    <RecordPage
      source={latestOrderProvider(id)}
      asksAnew
      besides={[deliveryReadinessProvider(id), ...priceSources(id)]}
      title="Teslim"
      missing={<EmptyState icon={errorCircle} title="İş emri bulunamadı" />}
    >
      {(order) => (
        <Scaffold title={TITLE} contentWidth={560}>
          <DeliveryForm order={order} />
        </Scaffold>
      )}
    </RecordPage>
  );
}
