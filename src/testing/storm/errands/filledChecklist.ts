import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import { intakeChecklistProvider } from '~/features/field_ops/intakeChecklistProviders';
import { ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';

/** Notes by hand how a vehicle came in. */
const errand: Errand = {
  path: '/orders',
  async play(page) {
    const { id: orderId } = await page.choose(ordersProvider());
    page.onLeave(page.context.container.listen(intakeChecklistProvider(orderId), () => {}));
    const written = page.day.ledger.write('intakeChecklists', page.text('Çizik'));
    const answers = [{ label: 'Not', value: written.words }];
    await page.save(async () => {
      const checklists = page.read(intakeChecklistRepositoryProvider);
      const filled = { answers, damageMarks: [], customerSigned: true };
      await checklists.submitChecklist(orderId, filled, page.read(intakeChecklistProvider(orderId)).value);
      written.isTold = true;
    });
  },
};
export default errand;
