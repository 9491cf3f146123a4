import { useAppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';
import { Button } from '~/ui/Button';
import { useChoice } from '~/ui/form/useChoice';
import { pickDay } from '~/ui/pickDay';

interface DayButtonProps {
  icon: string;
  /** Tells it from others in its form, whatever its label says. */
  name: string;
  label: string;
  /** Where the calendar opens; else today. */
  value?: Moment;
  /** How many days before and after today can be picked. */
  reach: number;
  onPicked: (day: Temporal.PlainDate) => void;
  /** For a day that nobody has to give. */
  onCleared?: () => void;
}

/** Shows a date and lets somebody pick another one. */
export function DayButton({ icon, name, label, value, reach, onPicked, onCleared }: DayButtonProps) {
  const context = useAppContext();
  const shown = value && IstanbulTime.day(value);
  const choose = useChoice(name, shown, (day) => (day ? onPicked(day) : onCleared?.()));
  const pick = async () => {
    const today = IstanbulTime.today();
    const day = await pickDay(context, {
      first: today.subtract({ days: reach }),
      last: today.add({ days: reach }),
      initial: shown ?? today,
      onCleared: value && onCleared && (() => choose(undefined)),
    });
    if (day && context.mounted) choose(day);
  };
  return (
    <Button variant="outlined" icon={icon} onPressed={() => void pick()}>
      {label}
    </Button>
  );
}
