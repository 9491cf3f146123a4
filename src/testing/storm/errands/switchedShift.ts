import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { myShiftStatusProvider } from '~/features/shifts/shiftProviders';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import { perDay } from '../perDay';

/**
 * Whether each member's shift is open, as the app has said last; nothing while they have not heard what came of a tap.
 */
const toldOn = perDay(() => new Map<number, boolean>());

const openShifts = ({ world }: Day, member: number) =>
  world.shifts.filter(({ user_id, ended_at }) => user_id === member && !ended_at).length;

/** İş Başı or İş Sonu, whichever is next. */
const errand: Errand = {
  path: '/shift',

  async play(page) {
    const { day } = page;
    const { member } = day;
    const told = toldOn(day);
    const status = await page.load(myShiftStatusProvider);
    if (!status.consentGivenAt) await page.save(() => page.read(shiftRepositoryProvider).giveConsent());
    const isOpening = !MyShiftStatus.hasOpenShift(status);
    // By then, whatever an earlier page has sent has arrived.
    await page.pause(4, 40);
    await page.save(async () => {
      day.note(isOpening ? 'starts the shift' : 'ends the shift');
      told.delete(member);
      const shifts = page.read(shiftRepositoryProvider);
      await (isOpening ? shifts.startShift() : shifts.endShift());
      told.set(member, isOpening);
    });
  },

  async finish(_, day) {
    for (const [member, isOpen] of toldOn(day)) {
      const open = openShifts(day, member);
      if (open > 1) day.ledger.report('doubled', `member ${member} has ${open} open shifts`);
      if (isOpen !== open > 0)
        day.ledger.report('lost', `member ${member} was told ${isOpen}, and has ${open} open shifts`);
    }
  },
};
export default errand;
