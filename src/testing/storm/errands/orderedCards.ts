/*
 * Requests the smallest shipment of cards to the default address, and gives up where the role or
 * the credits do not allow it.
 */
import { CardCredits } from '~/domain/entities/CardCredits';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { cardCreditsProvider } from '~/features/cards/cardProviders';
import { requestShipmentProvider } from '~/features/cards/requestShipmentProvider';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

const errand: Errand = {
  path: '/cards/credits',
  async play(page) {
    if (!RolePermissions.canManageCards(page.read(currentUserProvider)?.access)) throw new GaveUp();
    const credits = await page.load(cardCreditsProvider);
    if (!CardCredits.canRequest(credits)) throw new GaveUp();
    // The typed name comes after the spread, so it replaces the default one; the expected row is
    // then known by a name of its own.
    const address = { ...credits.defaultShipping, name: page.text('Kargo') };
    const quantity = credits.minPerShipment;
    await page.save(() => page.read(requestShipmentProvider)({ quantity, address }), {
      table: 'cardBatches',
      fields: { shipping_name: address.name, quantity },
    });
  },
};
export default errand;
