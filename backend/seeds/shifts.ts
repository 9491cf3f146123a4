import { inDays, today } from '../figures.ts';
import type { Row } from '../Row.ts';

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

/** When the turns begin, so that whoever is at work at any hour has come on that day. */
const TURNS = ['07:45', '00:00'];

/** Who is at work, and who agreed to share where they are. */
export function shifts() {
  const turns = TURNS.map((plainTime) => today().toZonedDateTime({ timeZone: '+03:00', plainTime }).epochMilliseconds);
  const turn = turns.find((start) => start <= Date.now())!;
  const minutesAgo = (minutes: number) => new Date(Math.max(turn, Date.now() - minutes * 60_000)).toISOString();
  const shift = { business_id: 1, ended_at: null };
  return {
    shifts: [
      {
        ...shift,
        id: 1,
        user_id: MANAGER,
        started_at: minutesAgo(480),
        location: { latitude: 41.0139, longitude: 29.1402, task_context: 'Yol testinde', pinged_at: minutesAgo(2) },
      },
      {
        ...shift,
        id: 2,
        user_id: EMPLOYEE,
        started_at: minutesAgo(240),
        location: {
          latitude: 41.0262,
          longitude: 29.0976,
          task_context: 'Yedek parça almaya gidiyor',
          pinged_at: minutesAgo(4),
        },
      },
      { ...shift, id: 3, user_id: ACCOUNTANT, started_at: minutesAgo(3), location: null },
    ] as ShiftRow[],
    /** When a member agreed, by user id. */
    locationConsents: new Map([
      [MANAGER, inDays(-90)],
      [EMPLOYEE, inDays(-62)],
      [ACCOUNTANT, inDays(-30)],
    ]),
  };
}
