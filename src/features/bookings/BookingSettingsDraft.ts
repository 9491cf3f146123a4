import { StateController } from '~/core/container';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { followed } from '~/domain/changes/withChanges';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import type { BookingRange } from '~/domain/entities/BookingWeek';
import { TextController } from '~/ui/form/TextController';
import { type BookingFillResult, bookingWeekFromWorkingHours } from './bookingWeekFromWorkingHours';
import { validateBookingWeek } from './validateBookingWeek';

interface DraftState {
  readonly settings: BookingSettings;
  /** Days whose hours could not be taken over from the showcase. */
  readonly unresolvedDays: BookingFillResult['unresolvedDays'];
  /** Why the settings can't be saved, or were not. */
  readonly problem?: string;
}

/** How little notice there may be; the workshop needs time to answer. */
export const LEAD_NOTE = 'Onay için zaman kalsın diye en az 2 saat.';

const isTooShort = (settings: BookingSettings) =>
  !BookingSettings.isAutoConfirm(settings) && settings.minLeadMinutes < settings.options.manualMinLeadMinutes;

/** The settings while somebody changes them. Whatever was not touched follows the server. */
export class BookingSettingsDraft extends StateController<DraftState> {
  readonly note: TextController;
  readonly known: KnownVersions<BookingSettings>;

  constructor(loaded: BookingSettings) {
    super({ settings: loaded, unresolvedDays: new Set() });
    this.note = new TextController(loaded.customerNote);
    this.known = [loaded];
  }

  /** As they are to be saved. */
  get edited(): BookingSettings {
    return { ...this.state.settings, customerNote: this.note.text };
  }

  change(changes: Partial<BookingSettings>, unresolvedDays = this.state.unresolvedDays): void {
    this.state = { settings: { ...this.state.settings, ...changes }, unresolvedDays };
  }

  setConfirmMode(confirmMode: BookingSettings['confirmMode']): void {
    const chosen = { ...this.state.settings, confirmMode };
    const minLeadMinutes = isTooShort(chosen) ? chosen.options.manualMinLeadMinutes : chosen.minLeadMinutes;
    this.change({ confirmMode, minLeadMinutes });
  }

  setDay(day: number, ranges: readonly BookingRange[]): void {
    const { settings, unresolvedDays } = this.state;
    const others = [...unresolvedDays].filter((unresolved) => unresolved !== day);
    this.change({ weeklyHours: settings.weeklyHours.with(day, ranges) }, new Set(others));
  }

  fill(workingHours: Readonly<Record<string, string>>): void {
    const { week, unresolvedDays } = bookingWeekFromWorkingHours(workingHours);
    this.change({ weeklyHours: week }, unresolvedDays);
  }

  /** False, and the reason is shown, when they can't be saved like this. */
  check(): boolean {
    const { weeklyHours, enabled, slotMinutes, options } = this.state.settings;
    const { maxRangesPerDay } = options;
    const problem = isTooShort(this.state.settings)
      ? LEAD_NOTE
      : validateBookingWeek(weeklyHours, { enabled, maxRangesPerDay, slotMinutes });
    this.fail(problem);
    return problem === undefined;
  }

  fail(problem: string | undefined): void {
    this.state = { ...this.state, problem };
  }

  /** The server has these now. What was changed since goes on being a change. */
  saved(settings: BookingSettings): void {
    this.known.splice(0, this.known.length, settings);
    this.state = { ...this.state, unresolvedDays: new Set() };
  }

  /** The server tells how the settings are now. */
  reload(settings: BookingSettings): void {
    const newer = followed(settings, this.known, this.edited);
    this.state = { ...this.state, settings: newer };
    this.note.text = newer.customerNote ?? '';
  }
}
