import lock from 'icon:lock';
import { useContainer, useWatch } from '~/core/container';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { editedCustomerProvider } from '../editedCustomerProvider';
import { CustomerForm } from './CustomerForm';

/** Without an id it opens a new customer. */
export function CustomerFormScreen({ customerId }: { customerId?: string }) {
  if (customerId !== undefined) return <EditCustomer id={customerId} />;
  return (
    <Scaffold title="Yeni Müşteri" contentWidth={560}>
      <CustomerForm />
    </Scaffold>
  );
}

function EditCustomer({ id }: { id: string }) {
  const container = useContainer();
  const source = editedCustomerProvider(id);
  const { value: customer, loading, error } = useWatch(source);
  const access = useWatch(currentUserProvider, (user) => user?.access);

  if (!customer && loading) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  if (!customer) {
    return (
      <Scaffold title="Müşteriyi Düzenle">
        <ErrorRetry error={error} onRetry={() => container.invalidate(source)} />
      </Scaffold>
    );
  }
  const scope = RolePermissions.customerEditScope(access, customer.editScope);
  if (scope === 'none') {
    return (
      <Scaffold title="Müşteriyi Düzenle">
        <EmptyState
          icon={lock}
          title="Yetkiniz yok"
          subtitle="Bu müşteriyi düzenlemek «Müşteri bilgisi düzenleme» yetkisi ister. Yetki için işletme sahibinize başvurun."
        />
      </Scaffold>
    );
  }
  return (
    <Scaffold title="Müşteriyi Düzenle" contentWidth={560}>
      <CustomerForm customer={customer} contactOnly={scope === 'contact'} />
    </Scaffold>
  );
}
