import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import type { Moment } from '~/core/utils/moment';
import type { BoardCard } from '~/domain/entities/BoardCard';

const MINUTES_PER_DAY = 24 * 60;

type DayKind = 'today' | 'tomorrow' | 'other';

function _dayOf(t: Moment, now: Temporal.Instant): DayKind {
  const { days } = IstanbulTime.day(now).until(IstanbulTime.day(t));
  if (days === 0) return 'today';
  return days === 1 ? 'tomorrow' : 'other';
}

const { time, dayMonth } = FormatUtils;

/** Who promises a day and no hour sends the midnight that begins it. */
const isWholeDay = (eta: Moment) => time(eta) === '00:00';
const withHour = (day: string, eta: Moment) => (isWholeDay(eta) ? day : `${day} ${time(eta)}`);

const forStaff: Readonly<Record<DayKind, (eta: Moment) => string>> = {
  today: (eta) => (isWholeDay(eta) ? 'bugün' : time(eta)),
  tomorrow: (eta) => withHour('yarın', eta),
  other: dayMonth,
};

const forCustomers: typeof forStaff = {
  today: (eta) => withHour('Bugün', eta),
  tomorrow: () => 'Yarın',
  other: dayMonth,
};

/**
 * When the vehicle is to be handed over. Whether that is late is for the server to say, but never on the promised day.
 */
export function workshopEta({ eta, late: saidLate }: BoardCard, now: Temporal.Instant) {
  if (!eta) return undefined;
  const late = saidLate && !(isWholeDay(eta) && IstanbulTime.isToday(eta, now));
  return { late, text: `${late ? 'Gecikti · tahmini' : 'Teslim'} ${forStaff[_dayOf(eta, now)](eta)}` };
}

/** When a vehicle is ready, for those who wait: the day before, nobody promises an hour. */
export const lobbyEta = (eta: Moment, now: Temporal.Instant): string => forCustomers[_dayOf(eta, now)](eta);

/** "5 dk", "2 sa 5 dk", "3 gün 4 sa" */
export function formatBoardDuration(duration: Temporal.Duration): string {
  const minutes = Math.max(0, Math.floor(duration.total('minutes')));
  if (minutes < 1) return "1 dk'dan az";
  const days = Math.floor(minutes / MINUTES_PER_DAY);
  const hours = Math.floor((minutes % MINUTES_PER_DAY) / 60);
  const rest = days > 0 ? 0 : minutes % 60;
  return joined([days && `${days} gün`, hours && `${hours} sa`, rest && `${rest} dk`], ' ');
}

/** How long the vehicle has been at this stage. */
export function stageDuration({ statusSince, sinceIsLowerBound }: BoardCard, now: Temporal.Instant) {
  if (!statusSince) return undefined;
  const duration = formatBoardDuration(IstanbulTime.instant(statusSince).until(now));
  return sinceIsLowerBound ? `en az ${duration}` : duration;
}
