import add from 'icon:add';
import deleteIcon from 'icon:delete';
import edit from 'icon:edit';
import { useAppContext, useLayer } from '~/core/router';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { useRight } from '~/features/auth/useRight';
import { TabbedPage } from '~/shared/widgets/TabbedPage';
import { Fab } from '~/ui/Fab';
import { IconButton } from '~/ui/IconButton';
import { useSave } from '~/ui/saving/useSave';
import { confirmAndDeleteVehicle } from './confirmAndDeleteVehicle';
import { NotesTab } from './NotesTab';
import { NotificationsTab } from './NotificationsTab';
import { OrdersTab } from './OrdersTab';
import { PaymentsTab } from './PaymentsTab';
import { PhotosTab } from './PhotosTab';
import { SharedHistoryTab } from './SharedHistoryTab';
import { SummaryTab } from './SummaryTab';
import { useNewOrder } from './useNewOrder';

const TABS = [
  { value: 'summary', label: 'Özet', Content: SummaryTab },
  { value: 'orders', label: 'İş Emirleri', Content: OrdersTab },
  { value: 'photos', label: 'Fotoğraflar', Content: PhotosTab },
  { value: 'payments', label: 'Ödemeler', Content: PaymentsTab },
  { value: 'notifications', label: 'Bildirimler', Content: NotificationsTab },
  { value: 'shared', label: 'Ortak Geçmiş', Content: SharedHistoryTab },
  { value: 'notes', label: 'Notlar', Content: NotesTab },
];

export function VehicleFile({ vehicle }: { vehicle: Vehicle }) {
  const context = useAppContext();
  const page = useLayer();
  const { saving, save } = useSave();
  const mayDelete = useRight(RolePermissions.canDelete);
  const newOrder = useNewOrder(vehicle.id);

  return (
    <TabbedPage
      title={vehicle.plateDisplay}
      actions={
        <>
          <IconButton
            icon={edit}
            tooltip="Düzenle"
            onPressed={() => void context.router.push(path`/vehicles/${vehicle.id}/edit`)}
          />
          {mayDelete && (
            <IconButton
              icon={deleteIcon}
              tooltip="Aracı sil"
              enabled={!saving}
              onPressed={() => void confirmAndDeleteVehicle(context, vehicle, { page, save })}
              dataKey="vehicle-delete"
            />
          )}
        </>
      }
      fab={newOrder && <Fab icon={add} label="Yeni İş Emri" onPressed={newOrder} dataKey="vehicle-new-order-fab" />}
      label="Araç dosyası"
      tabs={TABS.map(({ Content, ...tab }) => ({ ...tab, content: <Content vehicle={vehicle} /> }))}
    />
  );
}
