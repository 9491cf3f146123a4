import edit from 'icon:edit';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { newestFirst } from '~/core/utils/newestFirst';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/core/utils/RolePermissions';
import type { Customer } from '~/domain/entities/Customer';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { customerProvider } from '~/features/providers/customers';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { customerStatementProvider } from '../customerStatementProvider';
import { AccountSummary } from './AccountSummary';
import { ContactCard } from './ContactCard';
import classes from './CustomerDetailScreen.module.css';
import { CustomerFigures } from './CustomerFigures';
import { CustomerVehicles } from './CustomerVehicles';
import { ServiceTimeline } from './ServiceTimeline';

export function CustomerDetailScreen({ customerId }: { customerId: string }) {
  const seesAmounts = useWatch(currentUserProvider, (user) => RolePermissions.seesAmounts(user?.access));
  const lists = [vehiclesProvider(), ordersProvider()];
  const missing = <p className={classes.missing}>Müşteri bulunamadı.</p>;
  return (
    <RecordPage
      source={customerProvider(customerId)}
      besides={seesAmounts ? [...lists, customerStatementProvider(customerId)] : lists}
      title="Müşteri"
      missing={missing}
    >
      {(customer) => <CustomerFile customer={customer} />}
    </RecordPage>
  );
}

function CustomerFile({ customer }: { customer: Customer }) {
  const router = useRouter();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const allVehicles = useWatch(vehiclesProvider()).value ?? [];
  const allOrders = useWatch(ordersProvider()).value ?? [];

  const vehicles = allVehicles.filter(({ customerId }) => customerId === customer.id);
  const ownOrders = allOrders.filter(({ customerId }) => customerId === customer.id);
  const orders = newestFirst(ownOrders, ({ intakeAt }) => intakeAt);
  const seesAmounts = RolePermissions.seesAmounts(access);
  const mayEdit = RolePermissions.customerEditScope(access, customer.editScope) !== 'none';
  const mayAddVehicle = RolePermissions.canCreateOrders(access) && RolePermissions.canManageVehicles(access);

  const editCustomer = () => void router.push(path`/customers/${customer.id}/edit`);
  const addVehicle = () => void router.push(`/intake?customerId=${encodeURIComponent(customer.id)}`);

  return (
    <Scaffold
      title="Müşteri Detayı"
      actions={mayEdit && <IconButton icon={edit} tooltip="Düzenle" onPressed={editCustomer} />}
      contentWidth={640}
    >
      <ContactCard customer={customer} />
      <CustomerFigures vehicleCount={vehicles.length} orders={orders} seesAmounts={seesAmounts} />
      {seesAmounts && <AccountSummary customerId={customer.id} />}
      <CustomerVehicles vehicles={vehicles} onAdd={mayAddVehicle ? addVehicle : undefined} />
      <ServiceTimeline orders={orders} vehicles={vehicles} seesAmounts={seesAmounts} />
    </Scaffold>
  );
}
