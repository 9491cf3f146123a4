import { FormatError } from '~/core/utils/errors';

/** A list that may be absent; anything else refuses the whole record, which would be incomplete without it. */
export function sentList(value: unknown): unknown[] {
  const elements = value ?? [];
  if (!Array.isArray(elements)) throw new FormatError('a list was expected');
  return elements;
}
