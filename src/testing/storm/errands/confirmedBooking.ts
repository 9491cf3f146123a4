/*
 * Picks an appointment request whose slot is still 'requested' and confirms it through the
 * repository; the row with the same id should then say 'confirmed'.
 */
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import { appointmentRequestsProvider } from '~/features/providers/marketplace';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/bookings',
  async play(page) {
    const { id } = await page.choose(appointmentRequestsProvider, ({ slotState }) => slotState === 'requested');
    await page.save(() => page.read(bookingRepositoryProvider).act(id, 'confirm'), {
      table: 'appointmentRequests',
      id,
      fields: { slot_state: 'confirmed' },
    });
  },
};
export default errand;
