import { family, futureProvider } from '~/core/container';
import { StateError } from '~/core/utils/errors';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';

/** Asked for afresh by each form, so that a save does not undo what others changed since; then it stays as it is. */
export const editedCustomerProvider = family((id: string) =>
  futureProvider(
    async (ref) => {
      const customer = await ref.read(customerRepositoryProvider).getCustomer(id);
      if (!customer) throw new StateError('Müşteri bulunamadı.');
      return customer;
    },
    { name: 'editedCustomer' },
  ),
);
