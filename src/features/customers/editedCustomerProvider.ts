/*
 * Finds the customer to edit by id, with the message for an id that leads to none.
 */
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { editedRecord } from '~/features/providers/editedRecord';

export const editedCustomerProvider = editedRecord(
  'editedCustomer',
  customerRepositoryProvider,
  (customers, id) => customers.findCustomer(id),
  'Müşteri bulunamadı.',
);
