/**
 * Gives minutes in one unit and drops the rest: 119 is "1 sa".
 */
const HOUR = 60;
const DAY = 24 * HOUR;

/** "45 dk", "2 sa", "3 gün" */
export function formatMinutesShort(minutes: number): string {
  if (minutes < HOUR) return `${minutes} dk`;
  return minutes < DAY ? `${Math.trunc(minutes / HOUR)} sa` : `${Math.trunc(minutes / DAY)} gün`;
}
