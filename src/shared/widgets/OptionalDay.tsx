import calendarMonth from 'icon:calendar_month';
import close from 'icon:close';
import { useAppContext } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { Button } from '~/ui/Button';
import { useChoice } from '~/ui/form/useChoice';
import { IconButton } from '~/ui/IconButton';
import { pickDay } from '~/ui/pickDay';
import { Row } from '~/ui/Row';

interface OptionalDayProps {
  day: Temporal.PlainDate | undefined;
  /** Stands there while no day is chosen. */
  label: string;
  /** Of the calendar. */
  title?: string;
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where the calendar opens while no day is chosen. */
  opensAt: Temporal.PlainDate;
  onChanged: (day: Temporal.PlainDate | undefined) => void;
  dataKey?: string;
}

/** Shows a date that nobody has to give, and so can be taken out again, and lets somebody pick it. */
export function OptionalDay({ day, label, title, first, last, opensAt, onChanged, dataKey }: OptionalDayProps) {
  const context = useAppContext();
  const choose = useChoice(label, day, onChanged);
  const pick = async () => {
    const picked = await pickDay(context, { title, first, last, initial: day ?? opensAt });
    if (picked) choose(picked);
  };
  return (
    <Row wrap={false} align="center" gap={4}>
      <Button variant="outlined" wide icon={calendarMonth} onPressed={() => void pick()} dataKey={dataKey}>
        {day ? `Tarih: ${FormatUtils.date(day)}` : label}
      </Button>
      {day && <IconButton icon={close} tooltip="Temizle" onPressed={() => choose(undefined)} />}
    </Row>
  );
}
