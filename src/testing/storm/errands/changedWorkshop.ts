/*
 * Saves a newly typed address for the current business, for members who may change its settings.
 * The business read at the start is the base of the update, its second argument, and the source of
 * the address that was found.
 */
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

/** Puts the workshop's address right. */
const errand: Errand = {
  path: '/settings',
  shares: { businesses: ['phone', 'address'] },
  async play(page) {
    const business = page.read(currentBusinessProvider);
    if (!business || !RolePermissions.canAccessBusinessSettings(page.read(currentUserProvider)?.access)) {
      throw new GaveUp();
    }
    const address = page.text('Blok');
    await page.pause(2, 40);
    // The spread carries the other fields as they were read before the pause.
    await page.save(() => page.read(businessRepositoryProvider).updateBusiness({ ...business, address }, [business]), {
      table: 'businesses',
      id: business.id,
      fields: { address },
      found: { address: business.address },
    });
  },
};
export default errand;
