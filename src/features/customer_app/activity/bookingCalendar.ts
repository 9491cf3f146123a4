import { CustomerApiException } from '~/core/network/CustomerApiException';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseMoment } from '~/core/utils/parseMoment';
import { BookingDay } from '~/domain/entities/Appointment';

/** As many days as the server gives at once; with fewer, the calendar ends there. */
const FULL_PAGE = 14;

/** The day that the next page begins with; none after the last one. */
export function nextBookingPage(days: readonly BookingDay[]): string | undefined {
  const last = days.length < FULL_PAGE ? undefined : parseMoment(days.at(-1)?.date ?? '');
  return last && IstanbulTime.day(last).add({ days: 1 }).toString();
}

/** The day whose times are shown: the chosen one, else the first on which there is one. */
export const shownDay = (days: readonly BookingDay[], chosen: string | undefined): BookingDay | undefined =>
  days.find(({ date }) => date === chosen) ?? days.find(BookingDay.hasFree) ?? days[0];

const NO_LONGER_FREE = ['slot_unavailable', 'slot_out_of_range', 'booking_unavailable'];

/** Whether a booking was refused because the calendar is no longer as it was shown. */
export const isSlotGone = (error: unknown): boolean =>
  error instanceof CustomerApiException && NO_LONGER_FREE.includes(error.code ?? '');
