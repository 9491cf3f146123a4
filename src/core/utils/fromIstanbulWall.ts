const AHEAD_OF_UTC = 3;

/** When Istanbul's clocks show this. The 32nd of January is the 1st of February: tomorrow is today's day plus one. */
export const fromIstanbulWall = (
  year: number,
  month: number,
  day: number,
  hour: number,
  minute: number,
): Temporal.Instant =>
  Temporal.Instant.fromEpochMilliseconds(Date.UTC(year, month - 1, day, hour - AHEAD_OF_UTC, minute));
