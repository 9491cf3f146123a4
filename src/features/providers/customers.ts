import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { recordData, workshopData } from './serverData';

export const customersProvider = workshopData(
  'customers',
  customerRepositoryProvider,
  (customers) => customers.getCustomers(),
  [],
);

/** None when the workshop has no such customer. */
export const customerProvider = recordData('customer', customerRepositoryProvider, (customers, id) =>
  customers.findCustomer(id),
);
