import { intakeChecklistProvider } from '~/features/field_ops/intakeChecklistProviders';
import { submitChecklistProvider } from '~/features/field_ops/submitChecklistProvider';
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
      const submit = page.read(submitChecklistProvider);
      await submit({ orderId, answers, damageMarks: [], customerSigned: true });
      written.isTold = true;
    });
  },
};
export default errand;
