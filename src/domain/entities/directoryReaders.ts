import { clamp } from '~/core/utils/clamp';
import { onlyInteger, onlyObject, trimmed } from '~/core/utils/json';

/** Readers of the public directory: whatever can't be read is left out, and nothing ever fails for it. */

export function hoursMap(value: unknown): Readonly<Record<string, string>> {
  const sent = onlyObject(value) ?? {};
  const hours: Record<string, string> = {};
  for (const day in sent) {
    const text = trimmed(sent[day]);
    if (text) hours[day] = text;
  }
  return hours;
}

/** In stars, from 1 to 5. */
export const stars = (value: unknown): number => clamp(onlyInteger(value) ?? 0, 1, 5);
