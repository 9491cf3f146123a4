import calendarMonth from 'icon:calendar_month';
import close from 'icon:close';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { Button } from '~/ui/Button';
import { IconButton } from '~/ui/IconButton';
import { Row } from '~/ui/Row';

interface OptionalDayProps {
  day: Temporal.PlainDate | undefined;
  /** Stands there while no day is chosen. */
  label: string;
  onPressed: () => void;
  onCleared: () => void;
  dataKey?: string;
}

/** Shows a date that nobody has to give, and so can be taken out again. */
export function OptionalDay({ day, label, onPressed, onCleared, dataKey }: OptionalDayProps) {
  return (
    <Row wrap={false} align="center" gap={4}>
      <Button variant="outlined" wide icon={calendarMonth} onPressed={onPressed} dataKey={dataKey}>
        {day ? `Tarih: ${FormatUtils.date(day)}` : label}
      </Button>
      {day && <IconButton icon={close} tooltip="Temizle" onPressed={onCleared} />}
    </Row>
  );
}
