import { type AppContext, useLayer } from '../router';
import { DateRange } from '../utils/DateRange';
import { AppSheetBody } from './AppSheetBody';
import { Calendar } from './Calendar';
import { showAppSheet } from './showAppSheet';

interface DayChoice {
  title?: string;
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where the calendar opens. */
  initial: Temporal.PlainDate;
}

/** Asks for a day; none when the calendar is closed without one. */
export function pickDay(context: AppContext, choice: DayChoice): Promise<Temporal.PlainDate | undefined> {
  return showAppSheet(context, <DayCalendar {...choice} />);
}

function DayCalendar({ title = 'Tarih seçin', first, last, initial }: DayChoice) {
  const { close } = useLayer<Temporal.PlainDate>();
  return (
    <AppSheetBody title={title}>
      <Calendar first={first} last={last} opensAt={initial} chosen={DateRange.ofDay(initial)} onPicked={close} />
    </AppSheetBody>
  );
}
