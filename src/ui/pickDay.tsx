import { type AppContext, useLayer } from '~/core/router';
import { DateRange } from '~/core/utils/DateRange';
import { Button } from '~/ui/Button';
import { AppSheetBody } from './AppSheetBody';
import { Calendar } from './Calendar';
import { showAppSheet } from './showAppSheet';

interface DayChoice {
  title?: string;
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where the calendar opens, or as near to it as it reaches. */
  initial: Temporal.PlainDate;
  /** Takes out the day that stands there, where nobody has to give one. */
  onCleared?: () => void;
}

/** Asks for a day; none when the calendar is closed without one. */
export function pickDay(context: AppContext, choice: DayChoice): Promise<Temporal.PlainDate | undefined> {
  return showAppSheet(context, <DayCalendar {...choice} />);
}

function DayCalendar({ title = 'Tarih seçin', first, last, initial, onCleared }: DayChoice) {
  const { close } = useLayer<Temporal.PlainDate>();
  const clear = () => {
    onCleared?.();
    close();
  };
  return (
    <AppSheetBody title={title}>
      <Calendar first={first} last={last} opensAt={initial} chosen={DateRange.ofDay(initial)} onPicked={close} />
      {onCleared && (
        <Button variant="text" wide onPressed={clear}>
          Temizle
        </Button>
      )}
    </AppSheetBody>
  );
}
