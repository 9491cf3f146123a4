/*
 * Shows all that is kept on one customer: contact, figures, account, vehicles and visits.
 * `CustomerDetailScreen` loads the customer, `CustomerFile` waits for the vehicles and orders and
 * narrows them to this customer, and `CustomerRecords` sorts the visits and deals them out to the
 * sections. The user's rights decide on the way which amounts and buttons appear.
 */
import edit from 'icon:edit';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { newestFirst } from '~/core/utils/newestFirst';
import { path } from '~/core/utils/path';
import type { Customer } from '~/domain/entities/Customer';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { customerProvider } from '~/features/providers/customers';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { Loaded } from '~/shared/widgets/Loaded';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { IconButton } from '~/ui/IconButton';
import { OneByOne } from '~/ui/OneByOne';
import { Scaffold } from '~/ui/Scaffold';
import { customerStatementProvider } from '../customerStatementProvider';
import { AccountSummary } from './AccountSummary';
import { ContactCard } from './ContactCard';
import classes from './CustomerDetailScreen.module.css';
import { CustomerFigures } from './CustomerFigures';
import { CustomerVehicles } from './CustomerVehicles';
import { ServiceTimeline } from './ServiceTimeline';

export function CustomerDetailScreen({ customerId }: { customerId: string }) {
  const seesAmounts = useRight(RolePermissions.seesAmounts);
  // The statement joins these sources only for those who see amounts, so the page does not request
  // it for anybody else.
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
  // Depends on the user's rights and on the customer's own `editScope`. Any scope but 'none' is
  // enough for the button, however little it lets the user change.
  const mayEdit = RolePermissions.customerEditScope(access, customer.editScope) !== 'none';
  // Works for both lists, as vehicles and orders alike carry a `customerId`.
  const isOwn = ({ customerId }: Vehicle | ServiceOrder) => customerId === customer.id;
  const editCustomer = () => void router.push(path`/customers/${customer.id}/edit`);
  // The contact card stands outside the loading parts and stays readable when a list fails. The
  // records wait for both lists, because counting before they have arrived would show zero
  // vehicles or visits as if that were the truth.
  return (
    <Scaffold
      title="Müşteri Detayı"
      actions={mayEdit && <IconButton icon={edit} tooltip="Düzenle" onPressed={editCustomer} />}
      contentWidth={640}
    >
      <ContactCard customer={customer} />
      <Loaded compact source={vehiclesProvider()} failedTitle="Araçlar yüklenemedi">
        {(vehicles) => (
          <Loaded compact source={ordersProvider()} failedTitle="Servis kayıtları yüklenemedi">
            {(orders) => (
              <CustomerRecords
                customerId={customer.id}
                vehicles={vehicles.filter(isOwn)}
                orders={orders.filter(isOwn)}
              />
            )}
          </Loaded>
        )}
      </Loaded>
    </Scaffold>
  );
}

interface CustomerRecordsProps {
  customerId: string;
  vehicles: readonly Vehicle[];
  orders: readonly ServiceOrder[];
}

function CustomerRecords({ customerId, vehicles, orders }: CustomerRecordsProps) {
  const router = useRouter();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const seesAmounts = RolePermissions.seesAmounts(access);
  // Sorted here once, so that the timeline gets the newest visits first; the figures take the same
  // list and do not depend on its order.
  const visits = newestFirst(orders, ({ intakeAt }) => intakeAt);
  // A vehicle is added by way of the intake page, so the right to manage vehicles is not enough
  // without the right to create orders. Lacking either, `onAdd` is undefined.
  const mayAddVehicle = RolePermissions.canCreateOrders(access) && RolePermissions.canManageVehicles(access);
  // Encoded because an "&" or "#" in the id would otherwise end the parameter early.
  const addVehicle = () => void router.push(`/intake?customerId=${encodeURIComponent(customerId)}`);
  return (
    <OneByOne>
      <CustomerFigures vehicleCount={vehicles.length} orders={visits} seesAmounts={seesAmounts} />
      {seesAmounts && <AccountSummary customerId={customerId} />}
      <CustomerVehicles vehicles={vehicles} onAdd={mayAddVehicle ? addVehicle : undefined} />
      <ServiceTimeline orders={visits} vehicles={vehicles} seesAmounts={seesAmounts} />
    </OneByOne>
  );
}
