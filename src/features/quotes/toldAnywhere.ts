import type { SaveOptions } from '~/core/data/Saver';
import type { AppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';

/**
 * For what a member counts on after leaving the page: should it fail, they hear of it wherever they are by then, and
 * `what` says there what it is about.
 */
export const toldAnywhere = (
  context: AppContext,
  what: string,
): Pick<SaveOptions<unknown>, 'failed' | 'alwaysTellFailure'> => ({
  failed: (error) => (context.mounted ? errorText(error) : `${what} ${errorText(error)}`),
  alwaysTellFailure: true,
});
