import dateRange from 'icon:date_range';
import { useAppContext } from '~/core/router';
import type { DateRange } from '~/core/utils/DateRange';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { Button } from '~/ui/Button';
import { pickDateRange } from '~/ui/pickDateRange';
import { closureRangeLabel } from '../closureTexts';

/** How far ahead days can be closed. */
const REACH = { days: 365 };

interface ClosureDaysButtonProps {
  days?: DateRange;
  enabled: boolean;
  onPicked: (days: DateRange) => void;
  dataKey: string;
}

/** Says which days are to be closed, and opens the calendar that they are picked in. */
export function ClosureDaysButton({ days, enabled, onPicked, dataKey }: ClosureDaysButtonProps) {
  const context = useAppContext();
  const pick = async () => {
    const today = IstanbulTime.today();
    const picked = await pickDateRange(context, {
      title: 'Başlangıç ve bitiş (tek gün için aynı tarih)',
      confirm: 'Seç',
      first: today,
      last: today.add(REACH),
      initial: days,
      opensAt: today,
    });
    if (picked) onPicked(picked);
  };
  return (
    <Button variant="outlined" icon={dateRange} enabled={enabled} onPressed={() => void pick()} dataKey={dataKey}>
      {days ? closureRangeLabel(days.from, days.to) : 'Tarih seç'}
    </Button>
  );
}
