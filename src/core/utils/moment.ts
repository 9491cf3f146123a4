/**
 * A point in time, or a calendar day that somebody picked.
 *
 * The two stay apart: a server time moves with the zone it is shown in, the 14th of March stays the 14th everywhere.
 */
export type Moment = Temporal.Instant | Temporal.PlainDate;
