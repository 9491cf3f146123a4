import { provider } from '~/core/container';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { customersProvider } from '~/features/providers/customers';

/** By customer id, as far as they are there; none for members who may not see them. */
export const customerPhonesProvider = provider(
  (ref): ReadonlyMap<string, string> => {
    const canCall = ref.watch(currentUserProvider, (user) => RolePermissions.canSeeCustomerPhone(user?.access));
    const customers = canCall ? ref.watch(customersProvider, ({ value }) => value) : undefined;
    return new Map(customers?.map(({ id, phone }) => [id, phone]));
  },
  { name: 'customerPhones', autoDispose: true },
);
