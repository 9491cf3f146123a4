import add from 'icon:add';
import deleteIcon from 'icon:delete';
import edit from 'icon:edit';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useSave } from '~/core/data/useSave';
import { useAppContext, useLayer } from '~/core/router';
import { AppInsets } from '~/core/theme/AppInsets';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/core/utils/RolePermissions';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { AppBar } from '~/ui/AppBar';
import { Fab } from '~/ui/Fab';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { Tabs } from '~/ui/Tabs';
import { confirmAndDeleteVehicle } from './confirmAndDeleteVehicle';
import { NotesTab } from './NotesTab';
import { NotificationsTab } from './NotificationsTab';
import { OrdersTab } from './OrdersTab';
import { PaymentsTab } from './PaymentsTab';
import { PhotosTab } from './PhotosTab';
import { SharedHistoryTab } from './SharedHistoryTab';
import { SummaryTab } from './SummaryTab';
import { useNewOrder } from './useNewOrder';
import classes from './VehicleFile.module.css';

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
  const mayDelete = useWatch(currentUserProvider, (user) => RolePermissions.canDelete(user?.access));
  const newOrder = useNewOrder(vehicle.id);
  const [tab, setTab] = useState('summary');
  // A tab loads when it is first opened, and is found again as it was left.
  const [opened, setOpened] = useState<readonly string[]>([tab]);

  const open = (next: string) => {
    setTab(next);
    if (!opened.includes(next)) setOpened([...opened, next]);
  };
  const actions = (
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
  );
  const tabs = <Tabs label="Araç dosyası" tabs={TABS} value={tab} onChanged={open} />;

  return (
    <Scaffold
      appBar={<AppBar title={vehicle.plateDisplay} actions={actions} bottom={tabs} />}
      fab={newOrder && <Fab icon={add} label="Yeni İş Emri" onPressed={newOrder} dataKey="vehicle-new-order-fab" />}
    >
      {TABS.filter(({ value }) => opened.includes(value)).map(({ value, label, Content }) => (
        <section key={value} aria-label={label} hidden={value !== tab} className={classes.tab}>
          <div className={classes.content} style={{ padding: AppInsets.page({ fab: true }) }}>
            <Content vehicle={vehicle} />
          </div>
        </section>
      ))}
    </Scaffold>
  );
}
