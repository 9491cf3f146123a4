import { integer, onlyDay, onlyFilledText, onlyObject } from '~/core/utils/json';

/** Days on which the calendar takes no bookings. */
export interface BookingClosure {
  readonly id: number;
  /** "shop": the whole workshop is closed, which is managed elsewhere. */
  readonly scope: 'shop' | 'booking';
  readonly startsOn: Temporal.PlainDate;
  readonly endsOn: Temporal.PlainDate;
  /** The days in the server's words. */
  readonly rangeLabel?: string;
  /** The workshop's own note. */
  readonly reason?: string;
  readonly state: string;
}

export const BookingClosure = {
  /** None when it does not say which days these are. */
  fromJson(value: unknown): BookingClosure | undefined {
    const json = onlyObject(value) ?? {};
    const id = integer(json.id);
    const startsOn = onlyDay(json.starts_on) ?? onlyDay(json.date);
    if (id === undefined || !startsOn) return undefined;
    return {
      id,
      scope: json.scope === 'shop' ? 'shop' : 'booking',
      startsOn,
      endsOn: onlyDay(json.ends_on) ?? startsOn,
      rangeLabel: onlyFilledText(json.range_label),
      reason: onlyFilledText(json.reason),
      state: onlyFilledText(json.state) ?? 'upcoming',
    };
  },

  isPast: ({ state }: BookingClosure): boolean => state === 'past',
};
