import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { moment } from '~/core/utils/json';

/** How the quote center's replies are read: whatever can be understood counts, everything else is absent. */

const FLAGS = new Map<unknown, boolean>([
  ['true', true],
  ['1', true],
  ['false', false],
  ['0', false],
]);

export function flag(value: unknown): boolean | undefined {
  if (typeof value === 'boolean') return value;
  return typeof value === 'number' ? value !== 0 : FLAGS.get(value);
}

export function time(value: unknown): Temporal.Instant | undefined {
  const sent = moment(value);
  return sent && IstanbulTime.instant(sent);
}
