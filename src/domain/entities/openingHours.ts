import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { fold } from '~/core/utils/fold';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { isObject, listOf, onlyText, trimmed } from '~/core/utils/json';
import { DAY_GROUPS, DAY_NAMES } from '~/core/utils/weekdays';

/** Days on which a workshop is closed, the first and the last included, as "2025-04-20". */
export interface ClosureRange {
  readonly startsOn: string;
  readonly endsOn: string;
  readonly label?: string;
}

/**
 * Minutes after midnight. One that does not end after it starts goes on past midnight; equal ends are the whole day.
 */
export interface TimeRange {
  readonly start: number;
  readonly end: number;
}

/** What a workshop says of one day or of several. */
export interface HoursEntry {
  /** From 0 for Monday; none when nobody can tell which. */
  readonly days?: readonly number[];
  readonly closed: boolean;
  readonly ranges?: readonly TimeRange[];
}

export interface OpenStatus {
  readonly open: boolean;
  readonly closedToday: boolean;
  readonly closureLabel?: string;
}

const OPEN: OpenStatus = { open: true, closedToday: false };
const CLOSED: OpenStatus = { open: false, closedToday: false };
const DAY = 24 * 60;

interface WeekMinute {
  readonly day: string;
  /** From 0 for Monday. */
  readonly weekday: number;
  readonly yesterday: number;
  /** After midnight. */
  readonly minute: number;
}

let latest: { readonly now: Temporal.Instant; readonly at: WeekMinute } | undefined;

/** What the clock and the calendar say in Istanbul. A long list asks for the same instant at each of its workshops. */
export function weekMinute(now: Temporal.Instant): WeekMinute {
  if (latest?.now === now) return latest.at;
  const wall = IstanbulTime.ofInstant(now);
  const weekday = wall.dayOfWeek - 1;
  const at = {
    day: IstanbulTime.ymd(now),
    weekday,
    yesterday: (weekday + 6) % 7,
    minute: wall.hour * 60 + wall.minute,
  };
  latest = { now, at };
  return at;
}

function closureOf(value: unknown): ClosureRange | undefined {
  if (!isObject(value)) return undefined;
  const [startsOn, endsOn] = [value.starts_on, value.ends_on].map((day) => onlyText(day) ?? '');
  if (!startsOn || !endsOn || startsOn.length < 10 || endsOn.length < 10) return undefined;
  return { startsOn: startsOn.slice(0, 10), endsOn: endsOn.slice(0, 10), label: trimmed(value.label) };
}

/** The present closure and those to come. */
export function closureRanges(value: unknown): ClosureRange[] {
  return isObject(value) ? listOf([value, ...listOf(value.upcoming, (later) => later)], closureOf) : [];
}

export function parseDayKey(key: string): readonly number[] | undefined {
  const word = fold(key);
  const known = DAY_GROUPS.get(word) ?? DAY_NAMES.get(word);
  if (known) return known;
  const ends = key.split(/[-–—]/).map((name) => DAY_NAMES.get(fold(name))?.[0]);
  const [first, last] = ends;
  if (ends.length !== 2 || first === undefined || last === undefined || first > last) return undefined;
  return Array.from({ length: last - first + 1 }, (_, i) => first + i);
}

const GROUP_LABELS = new Map([
  ['haftaici', 'Hafta içi'],
  ['haftaicigunleri', 'Hafta içi'],
  ['weekdays', 'Hafta içi'],
  ['haftasonu', 'Hafta sonu'],
  ['weekend', 'Hafta sonu'],
  ['hergun', 'Her gün'],
  ['tumgunler', 'Her gün'],
  ['everyday', 'Her gün'],
]);

/** "Hafta içi", "Salı", "Pazartesi–Cuma", or the words themselves. */
export function dayLabel(key: string): string {
  const label = GROUP_LABELS.get(fold(key));
  if (label) return label;
  const days = parseDayKey(key);
  const [first, last] = [days?.[0], days?.at(-1)];
  if (first !== undefined && last !== undefined) {
    return first === last ? WEEKDAYS[first]! : `${WEEKDAYS[first]}–${WEEKDAYS[last]}`;
  }
  const words = key.trim();
  return words.slice(0, 1).toLocaleUpperCase('tr') + words.slice(1);
}

const RANGE = /(\d{1,2})[:.](\d{2})\s*[-–—]\s*(\d{1,2})[:.](\d{2})/g;

function rangesIn(text: string): TimeRange[] {
  return Array.from(text.matchAll(RANGE), (match) => match.slice(1).map(Number)).flatMap(
    ([fromHour = 0, fromMinute = 0, toHour = 0, toMinute = 0]) => {
      const isTime = fromHour <= 24 && toHour <= 24 && fromMinute <= 59 && toMinute <= 59;
      return isTime ? [{ start: fromHour * 60 + fromMinute, end: toHour * 60 + toMinute }] : [];
    },
  );
}

function readEntry(key: string, text: string): HoursEntry {
  const days = parseDayKey(key);
  const words = fold(text);
  if (words.includes('kapal') || words === 'closed') return { days, closed: true };
  if (words.includes('24saat') || words === 'acik' || words === 'open') {
    return { days, closed: false, ranges: [{ start: 0, end: DAY }] };
  }
  const ranges = rangesIn(text);
  return { days, closed: false, ranges: ranges.length > 0 ? ranges : undefined };
}

const known = new Map<string, Map<string, HoursEntry>>();

/** Most workshops say the same in the same words: each is read once. */
function entryOf([key, text]: [string, string]): HoursEntry {
  const ofKey = known.get(key) ?? new Map<string, HoursEntry>();
  const entry = ofKey.get(text) ?? readEntry(key, text);
  if (!ofKey.has(text)) known.set(key, ofKey.set(text, entry));
  return entry;
}

export const parseWorkingHours = (hours: Readonly<Record<string, string>>): HoursEntry[] =>
  Object.entries(hours).map(entryOf);

/** On the Istanbul day of `now`. */
export function closedToday(closures: readonly ClosureRange[], now: Temporal.Instant): ClosureRange | undefined {
  const { day: today } = weekMinute(now);
  return closures.find(({ startsOn, endsOn }) => startsOn <= today && today <= endsOn);
}

const runsPastMidnight = ({ start, end }: TimeRange) => start >= end;

/** Within the range on the day that it is said of. */
const holds = (range: TimeRange, minute: number) =>
  range.start === range.end || (minute >= range.start && (runsPastMidnight(range) || minute < range.end));

/** Still within a range that began the day before. */
const holdsStill = (range: TimeRange, minute: number) =>
  runsPastMidnight(range) && range.start !== range.end && minute < range.end;

/** None when the workshop's own words don't tell: that is never shown as closed. */
export function isOpenNow(
  hours: Readonly<Record<string, string>>,
  now: Temporal.Instant,
  closures: readonly ClosureRange[] = [],
): OpenStatus | undefined {
  const closure = closedToday(closures, now);
  if (closure) return { open: false, closedToday: true, closureLabel: closure.label };
  const entries = parseWorkingHours(hours);
  if (entries.length === 0) return undefined;
  const { weekday: today, yesterday, minute: at } = weekMinute(now);

  const said = (day: number) => entries.filter(({ days }) => days?.includes(day));
  const ofYesterday = said(yesterday);
  const goesOn = ofYesterday.some(({ ranges }) => ranges?.some((range) => holdsStill(range, at)));
  // By a word about that very day: "Her gün" may still name its hours.
  const wasClosed = () =>
    ofYesterday.some(({ closed, days }) => closed && days?.length === 1) ||
    closedToday(closures, now.subtract({ hours: 24 }));
  if (goesOn && !wasClosed()) return OPEN;
  const ofToday = said(today);
  if (ofToday.length === 0) {
    const isAllClear = entries.every(({ days, closed, ranges }) => days && (closed || ranges));
    return isAllClear ? CLOSED : undefined;
  }
  for (const { closed, ranges } of ofToday) {
    if (closed) continue;
    if (!ranges) return undefined;
    if (ranges.some((range) => holds(range, at))) return OPEN;
  }
  return CLOSED;
}

export function openBadgeText(status: OpenStatus | undefined): string | undefined {
  if (!status) return undefined;
  if (status.closedToday) return status.closureLabel ? `Bugün kapalı (${status.closureLabel})` : 'Bugün kapalı';
  return status.open ? 'Şu an açık' : 'Şu an kapalı';
}
