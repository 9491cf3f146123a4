/*
 * Edits the booking ranges of one weekday without keeping a copy of them. The ranges come in as
 * props, and each edit builds a new array and passes it to `choose`, which is set up with
 * `onChanged`. `DayEditor` closes the day and adds or removes ranges, while `RangeEditor` replaces
 * one time of a single range. Neither checks order or overlap, so a range that can't be saved yet
 * may be passed up while the user is still editing.
 */
import add from 'icon:add';
import close from 'icon:close';
import { useAppContext } from '~/core/router';
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { parseInteger } from '~/core/utils/json';
import type { BookingRange } from '~/domain/entities/BookingWeek';
import { Button } from '~/ui/Button';
import { Checkbox } from '~/ui/Checkbox';
import { useChoice } from '~/ui/form/useChoice';
import { IconButton } from '~/ui/IconButton';
import { pickTime } from '~/ui/pickTime';
import classes from './DayEditor.module.css';

/**
 * What a closed day gets when it is opened. Its former ranges are not remembered: closing and
 * reopening a day with two ranges leaves just 09:00 to 18:00.
 */
const WORKDAY: BookingRange = { start: '09:00', end: '18:00' };

interface DayEditorProps {
  /** From 0 for Monday. */
  day: number;
  /**
   * Empty means that the day is closed; there is no separate flag for it.
   */
  ranges: readonly BookingRange[];
  maxRanges: number;
  /** Nobody could tell its hours from the showcase. */
  unresolved: boolean;
  onChanged: (ranges: readonly BookingRange[]) => void;
}

/** The hours of a weekday in which customers can book. */
export function DayEditor({ day, ranges, maxRanges, unresolved, onChanged }: DayEditorProps) {
  const choose = useChoice(WEEKDAYS[day], ranges, onChanged);
  const key = `booking-day-${day}`;
  // Undefined on a closed day, which hides the add button, so the first range comes from unticking
  // the checkbox. A further range starts and ends at the last one's end: after 09:00–12:00 it is
  // 12:00–12:00, and the user has to move its end.
  const last = ranges.at(-1);
  return (
    <section className={classes.day} aria-label={WEEKDAYS[day]} data-key={key}>
      <div className={classes.row}>
        <h3 className={classes.name}>{WEEKDAYS[day]}</h3>
        {/* biome-ignore lint/a11y/noLabelWithoutControl: the control stands in it */}
        <label className={classes.closed}>
          <Checkbox
            name={`${WEEKDAYS[day]} kapalı`}
            value={ranges.length === 0}
            onChanged={(closed) => choose(closed ? [] : [WORKDAY])}
            dataKey={`${key}-closed`}
          />
          Kapalı
        </label>
      </div>
      {ranges.map((range, i) => (
        <RangeEditor
          // biome-ignore lint/suspicious/noArrayIndexKey: two of them may be the same for a while
          key={i}
          range={range}
          onChanged={(changed) => choose(ranges.with(i, changed))}
          onRemoved={() => choose(ranges.toSpliced(i, 1))}
          dataKey={`${key}-${i}`}
        />
      ))}
      {last && ranges.length < maxRanges && (
        <Button
          variant="text"
          icon={add}
          onPressed={() => choose([...ranges, { start: last.end, end: last.end }])}
          dataKey={`${key}-add`}
        >
          Aralık ekle
        </Button>
      )}
      {unresolved && (
        <p className={classes.unresolved} data-key={`${key}-unresolved`}>
          Bu günün saati okunamadı; elle girin.
        </p>
      )}
    </section>
  );
}

/**
 * Turns "09:30" into 9 and 30; a missing minute counts as 0. `from` clamps by default instead of
 * throwing, so hour 24 would open the picker at 23.
 */
function timeOf(text: string): Temporal.PlainTime {
  const [hour = 9, minute = 0] = text.split(':').map(parseInteger);
  return Temporal.PlainTime.from({ hour, minute });
}

interface RangeEditorProps {
  range: BookingRange;
  onChanged: (range: BookingRange) => void;
  onRemoved: () => void;
  dataKey: string;
}

function RangeEditor({ range, onChanged, onRemoved, dataKey }: RangeEditorProps) {
  const context = useAppContext();
  // Here `end` names the side being picked, which may also be `start`. The other side is copied as
  // it is, even if the two are then in the wrong order.
  const pick = async (end: keyof BookingRange, title: string) => {
    const time = await pickTime(context, { title, initial: timeOf(range[end]) });
    // A picker left without a time changes nothing, and neither does one that returns after the
    // page has gone. Rounding to the minute gives "09:00" where the default would give "09:00:00",
    // a form that `validateBookingWeek` refuses.
    if (time && context.mounted) onChanged({ ...range, [end]: time.toString({ smallestUnit: 'minute' }) });
  };
  return (
    <div className={classes.range}>
      <Button variant="outlined" onPressed={() => void pick('start', 'Açılış')} dataKey={`${dataKey}-open`}>
        {range.start}
      </Button>
      –
      <Button variant="outlined" onPressed={() => void pick('end', 'Kapanış')} dataKey={`${dataKey}-close`}>
        {range.end}
      </Button>
      <IconButton icon={close} size={20} tooltip="Aralığı sil" onPressed={onRemoved} dataKey={`${dataKey}-remove`} />
    </div>
  );
}
