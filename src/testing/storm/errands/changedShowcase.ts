/*
 * Edits the workshop's showcase from a draft that may be out of date when it is saved. The member
 * adds a service and a new text about the workshop, while a colleague may change the warranty and
 * add a service of his own. After saving, the server's showcase must hold the work of both.
 */
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { ShowcaseDraft } from '~/features/marketplace/ShowcaseDraft';
import { priceKeysProvider } from '~/features/marketplace/showcaseProviders';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import type { Errand } from '../Errand';

/** Writes something new about the workshop, while a colleague may be busy with its warranty and its services. */
const errand: Errand = {
  path: '/marketplace',
  async play(page) {
    const { dice, ledger, world } = page.day;
    const draft = new ShowcaseDraft();
    draft.load(await page.load(marketplaceProfileProvider), page.read(priceKeysProvider));
    await page.pause(5, 60);
    const offered = [page.text('Hizmet')];
    draft.change({ services: [...draft.state.services, ...offered] });
    if (dice.chance(0.3)) {
      // Written straight to the server's data after the draft was loaded, so the draft knows
      // neither this warranty nor his service.
      world.showcase.warranty_text = page.text('Garanti');
      const his = page.text('Hizmet');
      world.showcase.services.push(his);
      offered.push(his);
      page.day.meet('colleague', `promises "${world.showcase.warranty_text}" and offers "${his}"`);
    }
    // Read after the colleague's turn, so it is his text if he wrote one, else the one that stood
    // there before.
    const { warranty_text } = world.showcase;
    const about = page.text('Hakkımızda');
    draft.about.text = about;
    await page.save(async () => {
      await draft.save(page.read(marketplaceRepositoryProvider));
      if (world.showcase.about !== about) ledger.report('lost', `the showcase does not say "${about}"`);
      if (world.showcase.warranty_text !== warranty_text) ledger.report('lost', `"${warranty_text}" is gone`);
      // With a colleague, `offered` holds two services, and the loss of either is reported.
      const missing = offered.filter((service) => !world.showcase.services.includes(service));
      if (missing.length > 0) ledger.report('lost', `"${missing}" is not offered`);
    });
  },
};
export default errand;
