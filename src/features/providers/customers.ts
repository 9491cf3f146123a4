import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { findableRecord } from './findableRecord';
import { workshopData } from './serverData';

export const customersProvider = workshopData(
  'customers',
  customerRepositoryProvider,
  (customers) => customers.getCustomers(),
  [],
);

export const customerProvider = findableRecord('customer', customerRepositoryProvider, (customers, id) =>
  customers.findCustomer(id),
);
