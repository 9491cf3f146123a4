/*
 * Rewrites the inspection notes of any order and sends the edited order beside the one it came
 * from.
 */
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/orders',
  shares: { serviceOrders: ['planned_work', 'initial_inspection_notes'] },
  async play(page) {
    const order = await page.choose(ordersProvider());
    // A copy, so `order` keeps the notes as they were found. Both the update and `found` need them
    // unchanged.
    const edited = { ...order, initialInspectionNotes: page.text('Bulgu') };
    await page.pause(2, 40);
    await page.save(() => page.read(serviceOrderRepositoryProvider).updateOrder(edited, [order]), {
      table: 'serviceOrders',
      id: order.id,
      fields: { initial_inspection_notes: edited.initialInspectionNotes },
      found: { initial_inspection_notes: order.initialInspectionNotes },
    });
  },
};
export default errand;
