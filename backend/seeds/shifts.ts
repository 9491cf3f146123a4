import type { Row } from '../world.ts';

export type ShiftRow = Row & {
  readonly business_id: number;
  readonly user_id: number;
  readonly started_at: string;
  ended_at: string | null;
  /** Only the last place is kept. */
  location: { latitude: number; longitude: number; task_context: string | null; pinged_at: string } | null;
};

const MANAGER = 2;
const EMPLOYEE = 3;
const ACCOUNTANT = 4;

/** Who is at work today, and who agreed to share where they are. */
export function shifts() {
  const now = Temporal.Now.instant();
  const ago = (minutes: number) => now.subtract({ minutes }).toString();
  const shift = { business_id: 1, ended_at: null };
  return {
    shifts: [
      {
        ...shift,
        id: 1,
        user_id: MANAGER,
        started_at: ago(200),
        location: { latitude: 41.0139, longitude: 29.1402, task_context: 'Yol testinde', pinged_at: ago(2) },
      },
      {
        ...shift,
        id: 2,
        user_id: EMPLOYEE,
        started_at: ago(185),
        location: {
          latitude: 41.0262,
          longitude: 29.0976,
          task_context: 'Yedek parça almaya gidiyor',
          pinged_at: ago(4),
        },
      },
      { ...shift, id: 3, user_id: ACCOUNTANT, started_at: ago(3), location: null },
    ] as ShiftRow[],
    /** When a member agreed, by user id. */
    locationConsents: new Map([
      [MANAGER, ago(60 * 24 * 90)],
      [EMPLOYEE, ago(60 * 24 * 62)],
      [ACCOUNTANT, ago(60 * 24 * 30)],
    ]),
  };
}
