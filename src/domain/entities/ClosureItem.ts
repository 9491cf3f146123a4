import { integer, onlyDay, onlyFilledText, onlyObject } from '~/core/utils/json';

/** Days on which the whole workshop is closed, from the first to the last. */
export interface ClosureItem {
  readonly id: number;
  readonly startsOn: Temporal.PlainDate;
  readonly endsOn: Temporal.PlainDate;
  /** What customers read. */
  readonly label: string;
  /** The workshop's own note. */
  readonly reason?: string;
  readonly state: string;
  /** How many customers have asked for an appointment on these days. */
  readonly appointmentRequests?: number;
}

type Days = Pick<ClosureItem, 'startsOn' | 'endsOn'>;

export const ClosureItem = {
  /** None when it does not say which days these are. */
  fromJson(value: unknown): ClosureItem | undefined {
    const json = onlyObject(value) ?? {};
    const id = integer(json.id);
    const startsOn = onlyDay(json.starts_on);
    const endsOn = onlyDay(json.ends_on);
    if (id === undefined || !startsOn || !endsOn) return undefined;
    return {
      id,
      startsOn,
      endsOn,
      label: onlyFilledText(json.label) ?? 'Kapalı',
      reason: onlyFilledText(json.reason),
      state: onlyFilledText(json.state) ?? 'upcoming',
      appointmentRequests: integer(json.appointment_requests),
    };
  },

  isCurrent: ({ state }: ClosureItem): boolean => state === 'current',
  isPast: ({ state }: ClosureItem): boolean => state === 'past',

  /** Whether they have no day in common. */
  areApart: (a: Days, b: Days): boolean =>
    Temporal.PlainDate.compare(a.endsOn, b.startsOn) < 0 || Temporal.PlainDate.compare(b.endsOn, a.startsOn) < 0,
};
