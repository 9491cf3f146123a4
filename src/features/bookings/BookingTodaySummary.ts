/*
 * Counts bookings for a one-line summary and writes that line. `of` makes the two numbers from the
 * items and a given day, and `text` turns them into words, so the counting needs no clock of its
 * own.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';

export interface BookingTodaySummary {
  /** Who comes today, or would like to. */
  readonly today: number;
  /** Who waits for an answer, for whichever day. */
  readonly pending: number;
}

export const BookingTodaySummary = {
  of(items: readonly AppointmentRequestItem[], today: Temporal.PlainDate): BookingTodaySummary {
    const pending = items.filter(({ slotState }) => slotState === 'requested');
    // Other states, such as 'cancelled', are in neither count. A request for today is in both.
    const expected = [...pending, ...items.filter(({ slotState }) => slotState === 'confirmed')];
    return {
      today: expected.filter(({ slotAt }) => IstanbulTime.isToday(slotAt, today)).length,
      pending: pending.length,
    };
  },

  text: ({ today, pending }: BookingTodaySummary): string =>
    joined([today > 0 ? `Bugün ${today} randevu` : 'Bugün randevu yok', pending > 0 && `${pending} onay bekliyor`]),
};
