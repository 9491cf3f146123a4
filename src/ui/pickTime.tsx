/*
 * Lets the user put a time together in a sheet, from one grid of buttons for the hour and one for
 * the minute. The sheet keeps the time in its own state, beginning with the given one, and a tap
 * replaces one part of it. The caller gets nothing until the button at the end closes the sheet
 * with that time, so what was tapped before a dismissal is dropped.
 */
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { twoDigits } from '~/core/utils/FormatUtils';
import { AppHaptics } from '~/platform/AppHaptics';
import { Button } from '~/ui/Button';
import { Row } from '~/ui/Row';
import { AppSheetBody } from './AppSheetBody';
import classes from './pickTime.module.css';
import { showAppSheet } from './showAppSheet';

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
/**
 * From 0 to 55 in steps of five. With 14:07 no minute is marked, and the 7 stays until one of
 * these is tapped.
 */
const MINUTES = Array.from({ length: 12 }, (_, i) => 5 * i);

interface TimeChoice {
  title: string;
  /** What was chosen before. */
  initial: Temporal.PlainTime;
}

/** Asks for a time of day; none when the sheet is closed without one. */
export function pickTime(context: AppContext, choice: TimeChoice): Promise<Temporal.PlainTime | undefined> {
  return showAppSheet(context, <Clock {...choice} />);
}

/** All hours and minutes at once: two taps, whatever the time, and no wheel to turn with gloves on. */
function Clock({ title, initial }: TimeChoice) {
  const { close } = useLayer<Temporal.PlainTime>();
  const [time, setTime] = useState(initial);
  const change = (part: { hour: number } | { minute: number }) => {
    AppHaptics.selection();
    // Starts from the latest state and not from the one last drawn, so an hour and a minute tapped
    // in quick succession both count. `with` keeps the other part: 14:30 with the hour 9 becomes
    // 09:30.
    setTime((chosen) => chosen.with(part));
  };
  return (
    <AppSheetBody title={title}>
      <div className={classes.clock}>
        <Numbers label="Saat" numbers={HOURS} chosen={time.hour} onPicked={(hour) => change({ hour })} />
        <Numbers label="Dakika" numbers={MINUTES} chosen={time.minute} onPicked={(minute) => change({ minute })} />
        <Row wrap={false} align="center" justify="space-between" gap={16}>
          <output className={classes.time}>{time.toString({ smallestUnit: 'minute' })}</output>
          <Button onPressed={() => close(time)} dataKey="time-use">
            Seç
          </Button>
        </Row>
      </div>
    </AppSheetBody>
  );
}

interface NumbersProps {
  label: string;
  numbers: readonly number[];
  chosen: number;
  onPicked: (number: number) => void;
}

function Numbers({ label, numbers, chosen, onPicked }: NumbersProps) {
  return (
    <section aria-label={label}>
      <p className={classes.label} aria-hidden>
        {label}
      </p>
      <div className={classes.numbers}>
        {numbers.map((number) => (
          <button
            key={number}
            type="button"
            className={classes.number}
            aria-pressed={number === chosen}
            onClick={() => onPicked(number)}
          >
            {twoDigits(number)}
          </button>
        ))}
      </div>
    </section>
  );
}
