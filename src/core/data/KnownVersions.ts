/**
 * What a form knows of its record: how that was when the form was filled, and all that was sent from there since.
 * Without an answer, that may be stored as well.
 */
export type KnownVersions<T> = [opened: T, ...sent: T[]];
