/*
 * Closes a random stretch of days for bookings, under a reason typed for it.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { BookingAccess } from '~/features/bookings/BookingAccess';
import { newBookingClosure } from '~/features/bookings/newBookingClosure';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

/** Takes no bookings on some days. */
const errand: Errand = {
  path: '/booking-settings',
  async play(page) {
    if (!BookingAccess.canManageSettings(page.read(currentUserProvider), page.read(currentBusinessProvider))) {
      throw new GaveUp();
    }
    const create = newBookingClosure(page.context.container);
    const startsOn = IstanbulTime.today().add({ days: page.day.dice.between(0, 30) });
    // Counted from the start, so the end cannot come before it: a start 30 days from now with a 3
    // here ends on day 33, and a 0 makes a closure of a single day.
    const endsOn = startsOn.add({ days: page.day.dice.between(0, 3) });
    const reason = page.text('Sayım');
    await page.save(() => create({ startsOn, endsOn, reason }), {
      table: 'bookingClosures',
      fields: { reason, starts_on: `${startsOn}`, ends_on: `${endsOn}` },
    });
  },
};
export default errand;
