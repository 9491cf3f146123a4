/*
 * Signs in two vehicle owners one after the other, perhaps the same one twice, and saves a new
 * phone number for each. The watch begins before the first sign-in and listens to both the session
 * and the identities, since either may change first.
 */
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { changeProfile, identitiesProvider } from '~/features/customer_app/settings/accountSettings';
import type { Errand } from '../Errand';
import type { Page } from '../Page';
import { signInVehicleOwner } from '../signInVehicleOwner';

/** What the page shows belongs to whoever it names, at every moment. */
function watchOwner(page: Page): void {
  const { container } = page.context;
  const { world, ledger } = page.day;
  const check = () => {
    const { account } = container.read(customerSessionProvider);
    const { value } = container.read(identitiesProvider);
    const row = world.customerAccounts.find(({ id }) => id === account?.id);
    // Nothing is compared while no account is signed in or the identities have no value. If the
    // first owner has a linkedUser and the second has none, a businessLinked of true under the
    // second account is reported.
    if (row && value && value.businessLinked !== Boolean(row.linkedUser)) {
      ledger.report('mixed', `${row.name} sees the workshop's account of somebody else`);
    }
  };
  page.onLeave(container.listen(identitiesProvider, check));
  page.onLeave(container.listen(customerSessionProvider, check));
}

/** The phone is lent to vehicle owners, who sign in over one another while the staff's session stays open. */
const errand: Errand = {
  path: '/m/hesap/ayarlar',
  weight: 2,
  async play(page) {
    const { dice, world } = page.day;
    watchOwner(page);
    for (const { id, email } of [dice.pick(world.customerAccounts), dice.pick(world.customerAccounts)]) {
      await signInVehicleOwner(page, email);
      await page.pause(0, 5);
      const phone = page.phoneNumber();
      const write = () => changeProfile(page.context.container, { phone });
      await page.save(write, { table: 'customerAccounts', id: String(id), fields: { phone } });
      // The page may have closed during the save; then the second owner does not sign in.
      if (!page.context.mounted) return;
    }
  },
};
export default errand;
