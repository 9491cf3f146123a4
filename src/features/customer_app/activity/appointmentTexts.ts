/*
 * Turns an appointment into the short texts shown for it: a line of time and state, and a price.
 * Values that cannot be read as a date are shown as they came rather than dropped.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { parseMoment } from '~/core/utils/parseMoment';
import { trDate } from '~/core/utils/trDate';
import type { Appointment } from '~/domain/entities/Appointment';

function timeOf({ slotAt, preferredDate }: Appointment): string | undefined {
  // An exact time wins over a preferred day; without either the line holds just the label.
  if (slotAt) {
    const moment = parseMoment(slotAt);
    return moment ? FormatUtils.dateTime(moment) : slotAt;
  }
  return preferredDate && `İstenen gün: ${trDate(preferredDate) ?? preferredDate}`;
}

/** "07.03.2025 10:00 · Onaylandı" */
export const appointmentLine = (appointment: Appointment): string =>
  joined([timeOf(appointment), appointment.slotStateLabel ?? appointment.statusLabel]);

/** "₺1.650", or from how much to how much; none where the workshop has named no price. */
export function quotedPrice({
  quotedAmount,
  quotedAmountMax,
}: Pick<Appointment, 'quotedAmount' | 'quotedAmountMax'>): string | undefined {
  // Compares with undefined because 0 is a price too and reads "₺0".
  if (quotedAmount === undefined) return undefined;
  const least = FormatUtils.tl(quotedAmount);
  // An upper amount that is equal or lower gives no range: 900 and 900 read "₺900".
  return quotedAmountMax !== undefined && quotedAmountMax > quotedAmount
    ? `${least} - ${FormatUtils.tl(quotedAmountMax)}`
    : least;
}
