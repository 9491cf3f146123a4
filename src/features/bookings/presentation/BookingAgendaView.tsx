import chevronLeft from 'icon:chevron_left';
import chevronRight from 'icon:chevron_right';
import { useState } from 'react';
import { useFresh } from '~/core/data/useFresh';
import { useToday } from '~/core/data/useNow';
import { Loaded } from '~/shared/widgets/Loaded';
import { IconButton } from '~/ui/IconButton';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { SkeletonList } from '~/ui/SkeletonList';
import { bookingDayLabel } from '../bookingLabels';
import { bookingAgendaProvider } from '../bookingProviders';
import { BookingAgendaDayList } from './BookingAgendaDayList';
import classes from './BookingAgendaView.module.css';

const MODES = {
  day: { label: 'Gün', days: 1, previous: 'Önceki gün', next: 'Sonraki gün' },
  week: { label: 'Hafta', days: 7, previous: 'Önceki hafta', next: 'Sonraki hafta' },
};
type Mode = keyof typeof MODES;

const SEGMENTS = (['day', 'week'] as const).map((value) => ({ value, label: MODES[value].label }));

function rangeLabel(from: Temporal.PlainDate, mode: Mode, today: Temporal.PlainDate): string {
  if (mode === 'week') return `${bookingDayLabel(from)} – ${bookingDayLabel(from.add({ days: 6 }))}`;
  return from.equals(today) ? `Bugün · ${bookingDayLabel(from)}` : bookingDayLabel(from);
}

/** One day, or the seven that begin with it. */
export function BookingAgendaView() {
  const today = useToday();
  // Until somebody turns to another day, this is today, on the next morning as well.
  const [turnedTo, turnTo] = useState<Temporal.PlainDate>();
  const from = turnedTo ?? today;
  const [mode, setMode] = useState<Mode>('day');
  const { days, previous, next } = MODES[mode];
  const source = bookingAgendaProvider({ from, days });
  useFresh(source);
  return (
    <>
      <SegmentedButton
        label="Görünüm"
        segments={SEGMENTS}
        value={mode}
        onChanged={setMode}
        dataKey="booking-agenda-mode"
      />
      <div className={classes.range}>
        <IconButton
          icon={chevronLeft}
          tooltip={previous}
          onPressed={() => turnTo(from.subtract({ days }))}
          dataKey="booking-agenda-prev"
        />
        <h2 data-key="booking-agenda-range" aria-live="polite">
          {rangeLabel(from, mode, today)}
        </h2>
        <IconButton
          icon={chevronRight}
          tooltip={next}
          onPressed={() => turnTo(from.add({ days }))}
          dataKey="booking-agenda-next"
        />
      </div>
      <Loaded
        source={source}
        placeholder={
          <div className={classes.placeholder}>
            <SkeletonList count={5} itemHeight={88} />
          </div>
        }
      >
        {(agenda) =>
          agenda.days.map((day) => (
            <BookingAgendaDayList key={`${day.date}`} day={day} hasHeading={mode === 'week' || day.closed} />
          ))
        }
      </Loaded>
    </>
  );
}
