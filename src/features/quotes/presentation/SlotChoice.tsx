/*
 * Lets the user choose the earliest time for a vehicle, by a chip for tomorrow or by calendar and
 * clock. The chosen instant belongs to the parent: it comes in as slotAt and each choice goes back
 * through onChosen.
 */
import calendarMonth from 'icon:calendar_month';
import { useId } from 'react';
import { useAppContext } from '~/core/router';
import { twoDigits } from '~/core/utils/FormatUtils';
import { Chip } from '~/ui/Chip';
import { useChoice } from '~/ui/form/useChoice';
import { Row } from '~/ui/Row';
import { quoteSlotLabel } from '../quoteLabels';
import { tomorrowAt } from '../quoteOfferFields';
import { pickSlot } from './pickSlot';
import classes from './QuoteOfferForm.module.css';

/**
 * Full hours of tomorrow, each giving one chip: "Yarın 09:00" and "Yarın 14:00".
 */
const HOURS = [9, 14];
/** In days. */
const FURTHEST = 30;

interface SlotChoiceProps {
  slotAt: Temporal.Instant | undefined;
  onChosen: (slotAt: Temporal.Instant) => void;
}

/** When the vehicle may come: one tap for what is said most, a calendar and a clock for the rest. */
export function SlotChoice({ slotAt, onChosen }: SlotChoiceProps) {
  const context = useAppContext();
  const id = useId();
  // The guard keeps an undefined slot from reaching the parent.
  const choose = useChoice(undefined, slotAt, (slot) => slot && onChosen(slot));

  const pick = async () => {
    // The calendar runs from today to 30 days ahead. It opens on the day chosen before, or on
    // tomorrow if there is none or it has passed.
    const picked = await pickSlot(context, {
      titles: ['İlk uygun gün', 'İlk uygun saat'],
      reach: FURTHEST,
      slot: slotAt,
    });
    // Closing the calendar or the clock gives undefined, and the earlier choice stands.
    if (picked) choose(picked);
  };

  // Chips compare instants by value, so tomorrow at 09:00 picked through the calendar lights the
  // 09:00 chip as well.
  return (
    <section aria-labelledby={id}>
      <h3 id={id} className={classes.heading}>
        İlk uygun saat
      </h3>
      <Row gap="6px 8px">
        {HOURS.map((hour) => (
          <Chip
            key={hour}
            label={`Yarın ${twoDigits(hour)}:00`}
            selected={slotAt?.equals(tomorrowAt(hour)) ?? false}
            onTap={() => onChosen(tomorrowAt(hour))}
            dataKey={`quote-offer-slot-tomorrow-${hour}`}
          />
        ))}
        <Chip icon={calendarMonth} label="Başka bir saat" onTap={() => void pick()} dataKey="quote-offer-slot-pick" />
      </Row>
      <p className={slotAt ? classes.slot : `${classes.slot} ${classes.unchosen}`} data-key="quote-offer-slot-label">
        {slotAt ? `Seçilen: ${quoteSlotLabel(slotAt)}` : 'Saat seçilmedi'}
      </p>
    </section>
  );
}
