/*
 * Reads a workshop's closure from its board's JSON and tells whether it holds at a given instant,
 * by the server's flag or by the dates.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { isTrue, type JsonObject, onlyDay, onlyFilledText } from '~/core/utils/json';

/** Days on which the workshop is closed, as its board tells of them. */
export interface BoardClosure {
  readonly today: boolean;
  readonly label?: string;
  readonly startsOn?: Temporal.PlainDate;
  readonly endsOn?: Temporal.PlainDate;
}

export const BoardClosure = {
  fromJson: (json: JsonObject): BoardClosure => ({
    today: isTrue(json.today),
    label: onlyFilledText(json.label),
    startsOn: onlyDay(json.starts_on),
    endsOn: onlyDay(json.ends_on),
  }),

  // The flag alone is enough for true; without it both dates are needed. Both ends count: from 3
  // to 5 March, the 3rd and the 5th are closed, the 6th is not. The day is Istanbul's, not the
  // device's.
  closedOn({ today, startsOn, endsOn }: BoardClosure, now: Temporal.Instant): boolean {
    if (today || !startsOn || !endsOn) return today;
    const day = IstanbulTime.day(now);
    const { compare } = Temporal.PlainDate;
    return compare(startsOn, day) <= 0 && compare(day, endsOn) <= 0;
  },
};
