/*
 * Files an intake checklist whose only answer is a note typed for it. The note enters the ledger
 * before the save, and counts as told only once the filing has finished without an error.
 */
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import { intakeChecklistProvider } from '~/features/field_ops/intakeChecklistProviders';
import { ChecklistFiling } from '~/features/intake_mode/ChecklistFiling';
import { ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';

/** Notes by hand how a vehicle came in. */
const errand: Errand = {
  path: '/orders',
  async play(page) {
    const { id: orderId } = await page.choose(ordersProvider());
    // The empty listener keeps the provider listened to until the page is left.
    page.onLeave(page.context.container.listen(intakeChecklistProvider(orderId), () => {}));
    const written = page.day.ledger.write('intakeChecklists', page.text('Çizik'), 'service_order_id');
    const answers = [{ label: 'Not', value: written.words }];
    // Nothing here waits for the checklist to load, so the filing starts from whatever value is
    // there now.
    const filing = new ChecklistFiling(page.read(intakeChecklistProvider(orderId)).value);
    await page.save(async () => {
      const filled = { answers, damageMarks: [], customerSigned: true };
      await filing.file(page.read(intakeChecklistRepositoryProvider), orderId, filled);
      written.isTold = true;
    });
  },
};
export default errand;
