import { FormatError } from '~/core/utils/errors';
import { onlyObject } from '~/core/utils/json';

/**
 * What a reply holds under "data", where it may hold nothing. A page in place of JSON, such as a hotel's sign-in, must
 * not pass for "nothing there".
 */
export function dataOf(body: unknown): unknown {
  if (typeof body === 'string') throw new FormatError('JSON was expected');
  return onlyObject(body)?.data;
}
