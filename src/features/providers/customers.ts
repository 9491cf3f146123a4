import type { Container } from '~/core/container';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import { listedRecord, workshopData } from './serverData';

export const customersProvider = workshopData(
  'customers',
  customerRepositoryProvider,
  (customers) => customers.getCustomers(),
  [],
);

/** None when the workshop has no such customer. */
export const customerProvider = listedRecord(
  'customer',
  customerRepositoryProvider,
  (customers, id) => customers.findCustomer(id),
  () => [customersProvider],
);

/** What a write has answered is how the customer stands, wherever they are shown. New ones, too. */
export function answerCustomer(container: Container, customer: Customer): Customer {
  container.answer(customerProvider(customer.id), customer);
  container.amend(customersProvider, (customers) => [...customers.filter(({ id }) => id !== customer.id), customer]);
  return customer;
}
