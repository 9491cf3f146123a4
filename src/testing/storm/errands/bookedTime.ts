/*
 * Signs a vehicle owner in, reads the workshop's free times once, and books one of them with a
 * note by which the request can be recognised. The draft lives outside `write`, so its slot and
 * note carry over if the booking is tried again.
 */
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import { bookingSlotsProvider } from '~/features/customer_app/activity/activityProviders';
import { BookingDraft } from '~/features/customer_app/activity/BookingDraft';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { withCustomerToken } from '~/features/customer_app/session/withCustomerToken';
import type { Errand } from '../Errand';
import { signInVehicleOwner } from '../signInVehicleOwner';

const slug = 'aydin-oto-servis';

/** A vehicle owner books a time in the workshop's calendar. */
const errand: Errand = {
  path: `/m/isletme/${slug}/randevu`,
  async play(page) {
    const { day, context } = page;
    const { email } = day.dice.pick(day.world.customerAccounts);
    await signInVehicleOwner(page, email);
    const { days } = await page.load(bookingSlotsProvider({ slug }));
    // A closed day adds nothing, whatever its slots say. The list is not read again, so a time in
    // it may be taken by the time it is booked.
    const free = days.flatMap(({ closed, slots }) => (closed ? [] : slots.filter(({ available }) => available)));
    const draft = new BookingDraft(page.phoneNumber());
    draft.note.text = page.text('Yağ değişimi');

    const write = async () => {
      if (!page.read(customerSessionProvider.controller).token) await signInVehicleOwner(page, email);
      // A slot that the draft still holds is kept; a new one is picked only when there is none.
      if (!draft.state.slot) draft.chooseSlot(day.dice.pick(free));
      try {
        const wish = draft.wish(slug, draft.state.slot!, {});
        await withCustomerToken(context.container, (token) => page.read(activityRepositoryProvider).book(token, wish));
      } catch (error) {
        // The draft hears of the refusal first, then the error goes on, so that `save` doesn't
        // take the booking for done.
        draft.refused(error);
        throw error;
      }
    };
    await page.save(write, { table: 'appointmentRequests', fields: { note: draft.note.text } });
  },
};
export default errand;
