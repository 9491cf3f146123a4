import type { AppContext } from '../router';
import { errorText } from '../utils/errorText';
import type { SaveOptions } from './Saver';

/**
 * For what a member counts on after leaving the page: should it fail, they hear of it wherever they are by then, and
 * `what` says there what it is about.
 */
export const toldAnywhere = (
  context: AppContext,
  what: string,
  wordsOf: (error: unknown) => string = errorText,
): Pick<SaveOptions<unknown>, 'failed' | 'alwaysTellFailure'> => ({
  failed: (error) => (context.mounted ? wordsOf(error) : `${what} ${wordsOf(error)}`),
  alwaysTellFailure: true,
});
