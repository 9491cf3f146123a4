import { bumpDataVersion } from '~/core/data/dataVersion';
import { HttpError } from '~/core/network/HttpError';
import type { AppContext } from '~/core/router';

/** Changes what colleagues change as well: a server that refuses may know more than the page shows. */
export async function reloadIfRefused<T>(context: AppContext, write: () => Promise<T>): Promise<T> {
  try {
    return await write();
  } catch (error) {
    if (error instanceof HttpError && error.kind === 'badResponse') bumpDataVersion(context);
    throw error;
  }
}
