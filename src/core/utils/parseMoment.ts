import { IstanbulTime } from './IstanbulTime';
import type { Moment } from './moment';

const ISO = /^(\d{4}-?\d{2}-?\d{2})(?:[T ](\d{2}(?::?\d{2}(?::?\d{2}(?:[.,]\d+)?)?)?) ?(Z|[+-]\d{2}(?::?\d{2})?)?)?$/i;
/**
 * What nearly every server time looks like: whole milliseconds, a zone, and a day that every month has, since the older
 * parser makes the 3rd of March of a 31st of February. Lists hold thousands of times, and it is ten times faster.
 */
const USUAL = /^\d{4}-\d\d-(?:[01]\d|2[0-8])T\d\d:\d\d:\d\d(?:\.\d{3}(?:000)?)?(?:Z|[+-]\d\d:\d\d)$/;

/** Every change loads the lists anew, with nearly the same times, and to make one costs more than to read it. */
const known = new Map<string, Moment>();
const MOST_KNOWN = 50_000;

function remember(text: string, moment: Moment): Moment {
  if (known.size >= MOST_KNOWN) known.clear();
  known.set(text, moment);
  return moment;
}

/**
 * Reads ISO 8601. A date alone is a calendar day, and so is midnight without a zone, which is how pickers write one;
 * any other time without a zone is Istanbul's. None when the text is no date.
 */
export function parseMoment(text: string): Moment | undefined {
  const seen = known.get(text);
  if (seen) return seen;
  if (USUAL.test(text)) {
    const milliseconds = Date.parse(text);
    if (!Number.isNaN(milliseconds)) return remember(text, Temporal.Instant.fromEpochMilliseconds(milliseconds));
  }
  const match = ISO.exec(text.trim());
  if (!match) return undefined;
  const [, day = '', clock, zone] = match;
  try {
    const date = Temporal.PlainDate.from(day, { overflow: 'reject' });
    if (!clock) return remember(text, date);
    const time = Temporal.PlainTime.from(clock);
    const offset = zone?.toUpperCase() === 'Z' ? 'UTC' : zone;
    if (!offset && time.equals('00:00')) return date;
    return date.toZonedDateTime({ timeZone: offset ?? IstanbulTime.zone, plainTime: time }).toInstant();
  } catch {
    return undefined;
  }
}
