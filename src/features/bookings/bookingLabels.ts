/*
 * Turns the state and times of a booking into Turkish labels and decides what can still be done
 * about it. `isUpcoming` is the base: `isBookingOpen` builds on it, `bookingActionsFor` on that,
 * and the chip label uses it to tell a confirmed time that has passed. The label and the urgency
 * of a deadline share `secondsUntil`. Nothing here reads the clock; callers that need the present
 * pass `now`, and should pass the same one to labels shown together.
 */
import { FormatUtils, MONTHS, WEEKDAYS } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import type { Moment } from '~/core/utils/moment';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import type { BookingActionKind } from '~/domain/enums/BookingActionKind';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/** "14 Mart Cuma" */
export const bookingDayLabel = (day: Temporal.PlainDate): string =>
  `${FormatUtils.dayMonth(day)} ${WEEKDAYS[day.dayOfWeek - 1]}`;

/** "Pzt 5 Oca 09:30" */
export function bookingSlotShortLabel(t: Moment): string {
  // Day and weekday are those of Istanbul, so a time late in the UTC evening may belong to the
  // next day.
  const { day, month, dayOfWeek } = IstanbulTime.day(t);
  return `${SHORT_WEEKDAYS[dayOfWeek - 1]} ${day} ${MONTHS[month - 1]?.slice(0, 3)} ${FormatUtils.time(t)}`;
}

/**
 * Monday first, because `dayOfWeek` runs from 1 for Monday to 7 for Sunday.
 */
const SHORT_WEEKDAYS = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'];

const bookingStateLabelTr = openVocabulary({
  requested: 'Onay bekliyor',
  confirmed: 'Onaylandı',
  declined: 'Onaylanmadı',
  cancelled: 'İptal edildi',
  expired: 'Yanıt gelmedi',
});

/** Whether the customer is still expected. */
export const isUpcoming = ({ slotState, slotAt }: AppointmentRequestItem, now: Temporal.Instant): boolean =>
  slotState === 'confirmed' && (!slotAt || IstanbulTime.compare(slotAt, now) > 0);

/** Whether there is still something to tell its customer. */
export const isBookingOpen = (item: AppointmentRequestItem, now: Temporal.Instant): boolean =>
  item.slotState === 'requested' || (item.slotAt !== undefined && isUpcoming(item, now));

/** What can still be done about a booking. Nobody calls off what has brought the car to the workshop already. */
export function bookingActionsFor(item: AppointmentRequestItem, now: Temporal.Instant): BookingActionKind[] {
  // A request can be answered even when its hour has passed; neither `now` nor a service order
  // matters here.
  if (item.slotState === 'requested') return ['confirm', 'decline'];
  // A confirmed booking without a time counts as upcoming but not as open, so it gets no 'cancel'.
  return isBookingOpen(item, now) && !item.serviceOrderId ? ['cancel'] : [];
}

export function bookingChipLabel(item: AppointmentRequestItem, now: Temporal.Instant): string {
  if (item.slotState === 'confirmed' && !isUpcoming(item, now)) return 'Saati geçti';
  return item.slotStateLabel ?? bookingStateLabelTr(item.slotState ?? '');
}

const HOUR = 3_600;
const DAY = 24 * HOUR;

/**
 * Negative once the deadline has passed, and with fractions of a second.
 */
const secondsUntil = (deadline: Moment, now: Temporal.Instant) =>
  now.until(IstanbulTime.instant(deadline)).total('seconds');

/** "Yanıt için 1 gün 3 sa", "Yanıt için 40 dk" */
export function bookingResponseLeftLabel(deadline: Moment, now: Temporal.Instant): string {
  const left = secondsUntil(deadline, now);
  if (left < 1) return 'Yanıt süresi doldu';
  const days = Math.floor(left / DAY);
  const hours = Math.floor((left % DAY) / HOUR);
  // 27 hours and 5 minutes are 97,500 seconds: 1 day, 3 hours from the 11,100 left over, and no
  // minutes because there is a day.
  const minutes = days > 0 ? 0 : Math.floor((left % HOUR) / 60);
  // A part that is 0 stays 0 instead of becoming text, and is left out when joined.
  const parts = [days && `${days} gün`, hours && `${hours} sa`, minutes && `${minutes} dk`];
  // With 30 seconds left all three parts are 0, the joined text is empty and the fallback is used.
  return `Yanıt için ${joined(parts, ' ') || '1 dakikadan az'}`;
}

export function bookingResponseIsUrgent(deadline: Moment, now: Temporal.Instant): boolean {
  const left = secondsUntil(deadline, now);
  return left > 0 && left < HOUR;
}
