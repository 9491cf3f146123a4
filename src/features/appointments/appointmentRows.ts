/*
 * Groups requests under headings for a list that mixes both kinds of row. An item lands under the
 * last heading only if neither of the first two groups took it.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { isUpcoming } from '~/features/bookings/bookingLabels';

export type AppointmentRow =
  { readonly section: string; readonly title: string } | { readonly item: AppointmentRequestItem };

type TimeOf = (item: AppointmentRequestItem) => Moment;

const byTime = (timeOf: TimeOf) => (a: AppointmentRequestItem, b: AppointmentRequestItem) =>
  IstanbulTime.compare(timeOf(a), timeOf(b));

/**
 * An empty group leaves no heading behind.
 */
const section = (key: string, title: string, items: readonly AppointmentRequestItem[]): AppointmentRow[] =>
  items.length === 0 ? [] : [{ section: key, title }, ...items.map((item) => ({ item }))];

/** The requests as they came; once one of them is a booking, those that wait for an answer come first. */
export function appointmentRows(items: readonly AppointmentRequestItem[], now: Temporal.Instant): AppointmentRow[] {
  if (!items.some(({ slotState }) => slotState)) return items.map((item) => ({ item }));
  const pending = items.filter(({ slotState }) => slotState === 'requested');
  const upcoming = items.filter((item) => item.slotAt && isUpcoming(item, now));
  // Compares by identity, which works because both groups hold the very objects of items.
  const placed = new Set([...pending, ...upcoming]);
  // Keeps the incoming order, so a booking already past stands among the plain requests.
  const others = items.filter((item) => !placed.has(item));
  // Waiting bookings go by the deadline for confirming, not the slot: one due in 4 hours for a
  // slot in 30 precedes one due in 8 for a slot in 20.
  return [
    ...section(
      'pending',
      `Onay bekleyen (${pending.length})`,
      pending.toSorted(byTime(({ confirmDeadlineAt, slotAt }) => confirmDeadlineAt ?? slotAt ?? now)),
    ),
    ...section('upcoming', 'Yaklaşan', upcoming.toSorted(byTime(({ slotAt }) => slotAt ?? now))),
    ...section('requests', 'Talepler', others),
  ];
}
