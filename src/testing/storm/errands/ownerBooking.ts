/*
 * Signs in one of the customer accounts, loads the workshop's slots and books a free one. The
 * expected row is described by phone and time.
 */
import { BookingDay } from '~/domain/entities/Appointment';
import { bookingSlotsProvider } from '~/features/customer_app/activity/activityProviders';
import { newBooking } from '~/features/customer_app/activity/newBooking';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';
import { signInVehicleOwner } from '../signInVehicleOwner';

/**
 * Shared by the path, the slots and the booking, which have to mean the same workshop.
 */
const slug = 'aydin-oto-servis';

/** A vehicle owner chooses a time in the workshop's calendar. */
const errand: Errand = {
  path: `/m/isletme/${slug}/randevu`,
  async play(page) {
    const { dice, world } = page.day;
    await signInVehicleOwner(page, dice.pick(world.customerAccounts).email);
    const { days } = await page.load(bookingSlotsProvider({ slug }));
    // A day with five slots, two of them available, adds two.
    const free = days.filter(BookingDay.hasFree).flatMap(({ slots }) => slots.filter(({ available }) => available));
    if (free.length === 0) throw new GaveUp();
    // Time and phone are fixed before the save; the note, typed anew in each run, is not among the
    // expected fields.
    const slotAt = dice.pick(free).start;
    const phone = page.phoneNumber();
    const book = newBooking(page.context.container);
    // Something comes to mind each time.
    await page.save(() => book({ slug, slotAt, phone, note: page.text('Ses'), photos: [], savePhone: false }), {
      table: 'appointmentRequests',
      fields: { customer_phone: phone, slot_at: slotAt },
    });
  },
};
export default errand;
