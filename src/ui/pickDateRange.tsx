import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { DateRange } from '~/core/utils/DateRange';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { Button } from '~/ui/Button';
import { AppSheetBody } from './AppSheetBody';
import { Calendar } from './Calendar';
import classes from './pickDateRange.module.css';
import { showAppSheet } from './showAppSheet';

interface RangeChoice {
  title: string;
  /** Of the button that takes the range over. */
  confirm: string;
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** What was chosen before. */
  initial?: DateRange;
  /** Where the calendar opens when nothing was. */
  opensAt: Temporal.PlainDate;
}

/** Asks for a first and a last day, which may be the same one; none when the calendar is closed without them. */
export function pickDateRange(context: AppContext, choice: RangeChoice): Promise<DateRange | undefined> {
  return showAppSheet(context, <RangeCalendar {...choice} />);
}

function RangeCalendar({ title, confirm, first, last, initial, opensAt }: RangeChoice) {
  const { close } = useLayer<DateRange>();
  const [range, setRange] = useState(initial);
  /** The first of two taps: the range is this one day until the other. */
  const [begun, setBegun] = useState<Temporal.PlainDate>();

  const pick = (day: Temporal.PlainDate) => {
    setBegun(begun ? undefined : day);
    setRange(begun ? DateRange.between(begun, day) : DateRange.ofDay(day));
  };
  return (
    <AppSheetBody title={title}>
      <Calendar first={first} last={last} opensAt={initial?.from ?? opensAt} chosen={range} onPicked={pick} />
      <div className={classes.end}>
        <span role="status">{range && FormatUtils.dateRange(range)}</span>
        <Button enabled={range !== undefined} onPressed={() => close(range)}>
          {confirm}
        </Button>
      </div>
    </AppSheetBody>
  );
}
