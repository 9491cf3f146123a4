import edit from 'icon:edit';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import type { Customer } from '~/domain/entities/Customer';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { customerProvider } from '~/features/providers/customers';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { AccountSummary } from './AccountSummary';
import { ContactCard } from './ContactCard';
import classes from './CustomerDetailScreen.module.css';
import { CustomerFigures } from './CustomerFigures';
import { CustomerVehicles } from './CustomerVehicles';
import { ServiceTimeline } from './ServiceTimeline';

export function CustomerDetailScreen({ customerId }: { customerId: string }) {
  const source = customerProvider(customerId);
  const { value: customer, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);

  if (customer) return <CustomerFile customer={customer} />;
  if (loading && !hasValue) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  return (
    <Scaffold title="Müşteri">
      {error ? <ErrorRetry error={error} /> : <p className={classes.missing}>Müşteri bulunamadı.</p>}
    </Scaffold>
  );
}

const newestFirst = (a: ServiceOrder, b: ServiceOrder) => IstanbulTime.compare(b.intakeAt, a.intakeAt);

function CustomerFile({ customer }: { customer: Customer }) {
  const router = useRouter();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const allVehicles = useWatch(vehiclesProvider()).value ?? [];
  const allOrders = useWatch(ordersProvider()).value ?? [];

  const vehicles = allVehicles.filter(({ customerId }) => customerId === customer.id);
  const orders = allOrders.filter(({ customerId }) => customerId === customer.id).sort(newestFirst);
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
