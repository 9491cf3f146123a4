/*
 * Expands a short table of rules into reminder rows, with due dates counted from today so that
 * some are overdue and others still ahead whenever the seeds are made.
 */
import type { Row } from '../Row.ts';

export type ReminderRow = Row & {
  readonly vehicle_id: number;
  type: string;
  /**
   * Either this or `due_km` may be null; a rule with both days and km fills both.
   */
  due_date: string | null;
  due_km: number | null;
  note: string | null;
  is_active: boolean;
  notified_count: number;
};

/** Due in so many days, or at so many km. */
const rules: [vehicle: number, type: string, due: { days?: number; km?: number }, more?: Partial<ReminderRow>][] = [
  [1, 'inspection', { days: -3 }, { notified_count: 1 }],
  [1, 'oil', { km: 120_000 }],
  [2, 'oil', { days: 0 }],
  [3, 'brake', { km: 205_400 }, { note: 'Ön balatalar %30 kaldı.' }],
  [4, 'insurance', { days: 12 }],
  [5, 'battery_warranty', { days: 21 }],
  [6, 'pollen_filter', { days: 9 }, { is_active: false }],
  [8, 'oil', { days: 28, km: 80_000 }],
  [9, 'emission', { days: 45 }],
  [12, 'seasonal_tire', { days: 5 }, { notified_count: 2 }],
  [14, 'inspection', { days: 180 }],
  [18, 'seasonal_check', { days: 64 }],
];

export function reminders(): { reminders: ReminderRow[] } {
  // The day is taken at a fixed offset, whatever the zone of the machine. A rule with 0 days falls
  // on this very date, which is why days are compared with undefined and not tested for truth.
  const today = Temporal.Now.plainDateISO('+03:00');
  return {
    reminders: rules.map(([vehicle_id, type, { days, km }, more], i) => ({
      id: 1 + i,
      business_id: 1,
      vehicle_id,
      type,
      due_date: days === undefined ? null : today.add({ days }).toString(),
      due_km: km ?? null,
      note: null,
      is_active: true,
      notified_count: 0,
      ...more,
    })),
  };
}
