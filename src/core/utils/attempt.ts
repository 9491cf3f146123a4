import { errorType } from './errors';
import { debugLog } from './log';

/** None when it fails, with a line in the debug log. */
export async function attempt<T>(action: () => Promise<T>, failure: string): Promise<T | undefined> {
  try {
    return await action();
  } catch (error) {
    debugLog(failure + errorType(error));
    return undefined;
  }
}
