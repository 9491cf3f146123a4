/*
 * Lists the price, time and note that the workshop has already given, for the request card. A line
 * without a value is left out, and with no answer at all nothing is rendered.
 */
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { appointmentAmountLabel, quoteSlotLabel } from '~/features/quotes/quoteLabels';
import type { AppointmentOffers } from '../appointmentOffers';
import classes from './AppointmentRequestCard.module.css';

interface AnswerSummaryProps {
  item: AppointmentRequestItem;
  offers: AppointmentOffers;
}

/** What the workshop has answered so far. */
export function AnswerSummary({ item, offers: { seesAmounts, isBooking } }: AnswerSummaryProps) {
  const { id, quotedAmount, quotedAmountMax, slotAt, businessNote: note } = item;
  // The time of a booking is the customer's appointment, which contactLine shows on the card, so
  // it isn't repeated as part of the answer.
  const slot = isBooking ? undefined : slotAt;
  if (quotedAmount === undefined && !slot && !note) return null;
  const amount = quotedAmount === undefined ? undefined : appointmentAmountLabel(quotedAmount, quotedAmountMax);
  // Who may not see amounts gets a dash whether or not a price was given.
  const lines = {
    amount: ['Fiyat', seesAmounts ? amount : '—'],
    slot: ['Saat', slot && quoteSlotLabel(slot)],
    'business-note': ['Notunuz', note],
  };
  return (
    <div className={classes.answer}>
      {Object.entries(lines).map(
        ([key, [label, value]]) =>
          value && (
            <p key={key} data-key={`appointment-${id}-${key}`}>
              <span>{label}: </span>
              <b>{value}</b>
            </p>
          ),
      )}
    </div>
  );
}
