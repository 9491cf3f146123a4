import { listOf, onlyFilledText, onlyObject } from '~/core/utils/json';

/** Readers of the public directory: whatever can't be read is left out, and nothing ever fails for it. */

/** Trimmed; none for blanks and for whatever is no text. */
export const trimmed = (value: unknown): string | undefined => onlyFilledText(value)?.trim();

export const trimmedList = (value: unknown): string[] => listOf(value, trimmed);

export const hoursMap = (value: unknown): Readonly<Record<string, string>> =>
  Object.fromEntries(
    Object.entries(onlyObject(value) ?? {}).flatMap(([day, hours]) => {
      const text = trimmed(hours);
      return text ? [[day, text]] : [];
    }),
  );

/** In stars, from 1 to 5. */
export const stars = (value: unknown): number =>
  Math.min(5, Math.max(1, typeof value === 'number' ? Math.trunc(value) : 0));
