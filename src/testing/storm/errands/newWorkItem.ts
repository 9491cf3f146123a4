/*
 * Adds one work item, with a name typed for it, through the loaded work of an order, and expects
 * it under that order's id.
 */
import { orderWorkProvider } from '~/features/order_ops/orderWorkProvider';
import { ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/orders',
  async play(page) {
    const { id } = await page.choose(ordersProvider());
    const work = await page.load(orderWorkProvider(id));
    const name = page.text('İş');
    await page.save(() => work.add({ name, quantity: 1 }), {
      table: 'workItems',
      fields: { name, service_order_id: id },
    });
  },
};
export default errand;
