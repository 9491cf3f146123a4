/** "2025-03-14T06:30:00+00:00", the form in which the server wants the time of an offer. */
export const quoteIsoUtc = (t: Temporal.Instant): string => t.toString({ smallestUnit: 'second', timeZone: 'UTC' });
