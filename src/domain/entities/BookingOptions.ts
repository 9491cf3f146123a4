/*
 * Reads the choices and limits for a workshop's booking settings and fills each gap with a usual
 * value. A reply that is no object therefore still gives a complete set, so that users of the
 * record need no checks of their own.
 */
import { integer, listOf, onlyObject } from '~/core/utils/json';

/** What the server lets a workshop choose from. */
export interface BookingOptions {
  readonly slotMinutesOptions: readonly number[];
  readonly capacityMin: number;
  readonly capacityMax: number;
  readonly leadMinutesOptions: readonly number[];
  /** The least notice while the workshop confirms each booking by hand. */
  readonly manualMinLeadMinutes: number;
  readonly horizonDaysOptions: readonly number[];
  readonly confirmWindowOptions: readonly number[];
  readonly cancelCutoffOptions: readonly number[];
  readonly maxRangesPerDay: number;
}

/**
 * Entries that are no integers are left out, and the usual list steps in only when none remains:
 * [15, "x"] gives [15], while ["x"] or a missing list gives the usual one. The two are never
 * mixed.
 */
function choices(value: unknown, usual: readonly number[]): readonly number[] {
  const sent = listOf(value, integer);
  return sent.length > 0 ? sent : usual;
}

export const BookingOptions = {
  // Each limit falls back on its own, so a sent capacity_max can stand beside the default minimum
  // of 1. Nothing here compares the two.
  fromJson(value: unknown): BookingOptions {
    const json = onlyObject(value) ?? {};
    return {
      slotMinutesOptions: choices(json.slot_minutes_options, [30, 60, 90, 120]),
      capacityMin: integer(json.capacity_min) ?? 1,
      capacityMax: integer(json.capacity_max) ?? 10,
      leadMinutesOptions: choices(json.lead_minutes_options, [60, 120, 180, 360, 720, 1440, 2880]),
      manualMinLeadMinutes: integer(json.manual_min_lead_minutes) ?? 120,
      horizonDaysOptions: choices(json.horizon_days_options, [7, 14, 30, 60]),
      confirmWindowOptions: choices(json.confirm_window_options, [120, 240, 480, 720, 1440]),
      cancelCutoffOptions: choices(json.cancel_cutoff_options, [60, 120, 240, 720, 1440]),
      maxRangesPerDay: integer(json.max_ranges_per_day) ?? 3,
    };
  },
};
