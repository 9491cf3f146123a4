/*
 * Gives a customer a new note and sends the edited record together with the one it was made from.
 */
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { editedCustomerProvider } from '~/features/customers/editedCustomerProvider';
import { customersProvider } from '~/features/providers/customers';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/customers',
  shares: { customers: ['note'] },
  async play(page) {
    const { id } = await page.choose(customersProvider);
    // Loaded before the pause, so a colleague's note may arrive while this one is being written;
    // `found` tells which note the member had before him.
    const customer = await page.load(editedCustomerProvider(id));
    const edited = { ...customer, note: page.text('Not') };
    await page.pause(2, 40);
    await page.save(() => page.read(customerRepositoryProvider).updateCustomer(edited, false, [customer]), {
      table: 'customers',
      id,
      fields: { note: edited.note },
      found: { note: customer.note },
    });
  },
};
export default errand;
