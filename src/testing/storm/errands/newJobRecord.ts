/*
 * Fills in the policy number and the expert of a body shop form, if the order has that form
 * available. Both texts are ledger entries, which count as told only after the creation has saved
 * them.
 */
import { newJobRecord } from '~/features/job_forms/newJobRecord';
import { orderJobFormsProvider } from '~/features/job_forms/orderJobFormsProvider';
import { ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

/** Fills in a form of the body shop. */
const errand: Errand = {
  path: '/orders',
  async play(page) {
    const { ledger, dice } = page.day;
    const { id } = await page.choose(ordersProvider());
    const { availableForms } = await page.load(orderJobFormsProvider(id));
    if (!availableForms.some(({ formCode }) => formCode === 'kaporta_hasar')) throw new GaveUp();
    const creation = newJobRecord(page.context.container, id);
    const policy = ledger.write('jobRecords', page.text('Poliçe'));
    const expert = ledger.write('jobRecords', page.text('Eksper'));
    await page.save(async () => {
      // A repeated run may change the expert. The ledger entry is changed before the payload is
      // built, so both hold the same words.
      if (dice.chance(0.2)) expert.words = page.text('Eksper');
      const payload = { values: { police_no: policy.words, eksper: expert.words }, share: [] };
      await creation.save({ tradeKey: 'kaportaci', formCode: 'kaporta_hasar', payload });
      policy.isTold = expert.isTold = true;
    });
  },
};
export default errand;
