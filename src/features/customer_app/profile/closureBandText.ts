/*
 * Puts a workshop's closures into one Turkish sentence, or gives undefined if there is none to
 * tell. A closure that covers today goes before one that is still to come, and days are counted in
 * Istanbul time.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseMoment } from '~/core/utils/parseMoment';
import { type ClosureRange, closedToday } from '~/domain/entities/openingHours';

/** "30-31 Ocak", "30 Ocak-2 Şubat", "30 Aralık 2025-2 Ocak 2026" */
function span(from: Temporal.PlainDate, to: Temporal.PlainDate): string {
  if (from.year !== to.year) return `${FormatUtils.longDate(from)}-${FormatUtils.longDate(to)}`;
  const first = from.month === to.month ? from.day : FormatUtils.dayMonth(from);
  return `${first}-${FormatUtils.dayMonth(to)}`;
}

/** When a workshop is closed: now, or else the next time. */
export function closureBandText(closures: readonly ClosureRange[], now: Temporal.Instant): string | undefined {
  const today = IstanbulTime.ymd(now);
  // Dates are compared as text, which works for year-month-day with leading zeros. If today is
  // 2026-01-10, closures from 2026-02-05 and 2026-01-30 are sorted so that the January one is
  // taken.
  const [next] = closures
    .filter(({ startsOn }) => startsOn > today)
    .toSorted((a, b) => (a.startsOn < b.startsOn ? -1 : 1));
  const { startsOn = '', endsOn = '', label } = closedToday(closures, now) ?? next ?? {};
  const [from, to] = [parseMoment(startsOn), parseMoment(endsOn)];
  // A date that cannot be read gives no sentence, and the profile then shows no band.
  if (!from || !to) return undefined;
  const reason = label ? ` (${label})` : '';
  if (startsOn !== endsOn) {
    return `Dükkân ${span(IstanbulTime.day(from), IstanbulTime.day(to))} arasında kapalı${reason}.`;
  }
  return startsOn === today
    ? `Dükkân bugün kapalı${reason}.`
    : `Dükkân ${FormatUtils.dayMonth(from)} günü kapalı${reason}.`;
}
