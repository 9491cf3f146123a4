/*
 * Creates a customer, and can send a corrected name through the same creation.
 */
import { newCustomer } from '~/features/customers/newCustomer';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/customers/new',
  async play(page) {
    const creation = newCustomer(page.context.container);
    let customer = page.customer();
    await page.save(() => creation.save(customer), {
      table: 'customers',
      fields: { phone: customer.phone, full_name: customer.fullName },
      // The closure reads customer when it runs, so the next save sends the longer name with the
      // same phone.
      correct: () => {
        customer = { ...customer, fullName: `${customer.fullName} Bey` };
        return { full_name: customer.fullName };
      },
    });
  },
};
export default errand;
