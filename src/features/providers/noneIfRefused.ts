import { StateError } from '~/core/utils/errors';

/** For what some members may not see: a refusal by the workshop's rules is none, any other failure stays one. */
export async function noneIfRefused<T>(answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    if (error instanceof StateError) return undefined;
    throw error;
  }
}
