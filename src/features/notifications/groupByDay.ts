import { DateRange } from '~/core/utils/DateRange';
import type { InAppNotification } from '~/domain/entities/InAppNotification';

interface DayGroup {
  readonly label: string;
  readonly notifications: readonly InAppNotification[];
}

const LABELS = ['Bugün', 'Dün', 'Daha önce'];

/** By the calendar of the workshop, whatever the phone's own zone; each day in the order in which it came. */
export function groupByDay(notifications: readonly InAppNotification[], today: Temporal.PlainDate): DayGroup[] {
  const isToday = DateRange.test(DateRange.ofDay(today));
  const isYesterday = DateRange.test(DateRange.ofDay(today.subtract({ days: 1 })));
  const labelOf = ({ createdAt }: InAppNotification) => {
    if (isToday(createdAt)) return 'Bugün';
    return isYesterday(createdAt) ? 'Dün' : 'Daha önce';
  };
  const days = Map.groupBy<string, InAppNotification>(notifications, labelOf);
  return LABELS.flatMap((label) => ({ label, notifications: days.get(label) ?? [] })).filter(
    (group) => group.notifications.length > 0,
  );
}
