import { useAppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';
import { pickDay } from '~/core/widgets/pickDay';
import { Button } from '~/ui/Button';

interface DayButtonProps {
  icon: string;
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
export function DayButton({ icon, label, value, reach, onPicked, onCleared }: DayButtonProps) {
  const context = useAppContext();
  const pick = async () => {
    const today = IstanbulTime.today();
    const day = await pickDay(context, {
      first: today.subtract({ days: reach }),
      last: today.add({ days: reach }),
      initial: value ? IstanbulTime.day(value) : today,
      onCleared: value && onCleared,
    });
    if (day && context.mounted) onPicked(day);
  };
  return (
    <Button variant="outlined" icon={icon} onPressed={() => void pick()}>
      {label}
    </Button>
  );
}
