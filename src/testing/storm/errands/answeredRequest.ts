import { AppClock } from '~/core/utils/AppClock';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { appointmentOffers } from '~/features/marketplace/appointmentOffers';
import { appointmentRequestsProvider } from '~/features/providers/marketplace';
import type { Errand } from '../Errand';

/** Tells a customer something about what he has asked for. */
const errand: Errand = {
  path: '/appointment-requests',
  async play(page) {
    const access = page.read(currentUserProvider)?.access;
    const { id } = await page.choose(
      appointmentRequestsProvider,
      (item) => appointmentOffers(item, access, AppClock.now()).canAnswer,
    );
    const note = page.text('Parça');
    await page.pause(5, 60);
    await page.save(
      () => page.read(marketplaceRepositoryProvider).answerAppointmentRequest(id, { business_note: note }),
      { table: 'appointmentRequests', id, fields: { business_note: note } },
    );
  },
};
export default errand;
