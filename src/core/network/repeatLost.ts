import { isConnectionError } from './HttpError';

/** After so long people want to hear how things stand, rather than wait for yet another attempt. */
const PATIENCE_MS = 10_000;

/** What an exchange does that was lost. */
export const Repetition = {
  /** How long to wait before each further attempt. */
  pausesMs: [250, 750, 1_500] as readonly number[],
};

/**
 * Repeats silently what got no answer because the line broke, on the way there or back. For what does no harm when it
 * is done twice.
 */
export async function repeatLost<T>(
  attempt: (isRepeated: boolean) => Promise<T>,
  isLost: (error: unknown) => boolean = isConnectionError,
): Promise<T> {
  const begun = performance.now();
  let isRepeated = false;
  for (const pauseMs of Repetition.pausesMs) {
    try {
      return await attempt(isRepeated);
    } catch (error) {
      if (!isLost(error) || performance.now() - begun > PATIENCE_MS) throw error;
    }
    isRepeated = true;
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
  }
  return attempt(isRepeated);
}
