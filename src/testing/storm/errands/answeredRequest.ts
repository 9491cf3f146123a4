/*
 * Picks an appointment request that the signed-in user can answer at this moment, rewrites nothing
 * but its note, and saves the answer after a pause. The old answer travels with the new one, and
 * the save names the row and column where the new note belongs.
 */
import { AppClock } from '~/core/utils/AppClock';
import { AppointmentAnswer } from '~/features/appointments/AppointmentAnswer';
import { appointmentOffers } from '~/features/appointments/appointmentOffers';
import { sendAppointmentAnswer } from '~/features/appointments/sendAppointmentAnswer';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { appointmentRequestsProvider } from '~/features/providers/marketplace';
import type { Errand } from '../Errand';

/** Tells a customer something about what he has asked for. */
const errand: Errand = {
  path: '/appointment-requests',
  shares: { appointmentRequests: ['business_note'] },
  async play(page) {
    const access = page.read(currentUserProvider)?.access;
    const item = await page.choose(
      appointmentRequestsProvider,
      (request) => appointmentOffers(request, access, AppClock.now()).canAnswer,
    );
    // Taken ahead of the pause, so it stays what the member saw when he began to write, even if
    // the note changes in the meantime. The same old note goes into `found` below.
    const before = AppointmentAnswer.of(item);
    const answer = { ...before, note: page.text('Parça') };
    await page.pause(5, 60);
    await page.save(() => sendAppointmentAnswer(page.context.container, item, [before], answer), {
      table: 'appointmentRequests',
      id: item.id,
      fields: { business_note: answer.note },
      found: { business_note: before.note },
    });
  },
};
export default errand;
