/*
 * Lists the bookings of one agenda day, or says that there are none. A closed day still shows its
 * rows, since bookings may stand on it.
 */
import type { BookingAgendaDay } from '~/domain/entities/BookingAgenda';
import { bookingDayLabel } from '../bookingLabels';
import { BookingAgendaRow } from './BookingAgendaRow';
import classes from './BookingAgendaView.module.css';

interface BookingAgendaDayListProps {
  day: BookingAgendaDay;
  hasHeading: boolean;
}

export function BookingAgendaDayList({ day, hasHeading }: BookingAgendaDayListProps) {
  // The day's own label wins; the date is written out only when that is undefined.
  const { date, label = bookingDayLabel(date), closed, rows } = day;
  // Also names the section for screen readers, so the day stays known when the heading is left
  // out.
  const name = closed ? `${label} · Kapalı` : label;
  return (
    <section aria-label={name}>
      {hasHeading && (
        <h3 className={classes.heading} data-key={`booking-agenda-day-${date}`}>
          {name}
        </h3>
      )}
      {rows.length === 0 && <p className={classes.none}>Randevu yok</p>}
      {rows.map((item) => (
        <BookingAgendaRow key={item.id} item={item} />
      ))}
    </section>
  );
}
