/*
 * Opens the customer form for a new or an existing record. Without an id the blank form is shown
 * at once; with one, EditPage gets the customer from its source and hands it to PermittedForm.
 * That step turns the signed-in user's access and the customer's own edit scope into a single
 * scope, which decides between a refusal, the contact part and the whole form.
 */
import lock from 'icon:lock';
import { useWatch } from '~/core/container';
import type { Customer } from '~/domain/entities/Customer';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { EditPage } from '~/shared/widgets/EditPage';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';
import { editedCustomerProvider } from '../editedCustomerProvider';
import { CustomerForm } from './CustomerForm';

/** Without an id it opens a new customer. */
export function CustomerFormScreen({ customerId }: { customerId?: string }) {
  if (customerId === undefined) {
    return (
      <Scaffold title="Yeni Müşteri" contentWidth={560}>
        <CustomerForm />
      </Scaffold>
    );
  }
  return (
    <EditPage title="Müşteriyi Düzenle" source={editedCustomerProvider(customerId)}>
      {(customer) => <PermittedForm customer={customer} />}
    </EditPage>
  );
}

/** As much of the form as the member may change. */
function PermittedForm({ customer }: { customer: Customer }) {
  const access = useWatch(currentUserProvider, (user) => user?.access);
  // The scope 'none' replaces the form by a notice, 'contact' sets contactOnly, and whatever else
  // comes back opens the full form.
  const scope = RolePermissions.customerEditScope(access, customer.editScope);
  if (scope === 'none') {
    return (
      <EmptyState
        icon={lock}
        title="Yetkiniz yok"
        subtitle="Bu müşteriyi düzenlemek «Müşteri bilgisi düzenleme» yetkisi ister. Yetki için işletme sahibinize başvurun."
      />
    );
  }
  return <CustomerForm customer={customer} contactOnly={scope === 'contact'} />;
}
