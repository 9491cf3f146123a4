import { HttpError } from '~/core/network/HttpError';
import { errorChain } from '~/core/utils/errors';
import { findOutIfRefused } from './findOutIfRefused';

const hasStatus = (error: unknown, ...statuses: number[]) =>
  errorChain(error).some((cause) => cause instanceof HttpError && statuses.includes(cause.status ?? 0));

/**
 * Deletes an account, be it that a reply gets lost. The next attempt then finds the session closed, which proves nothing:
 * with its password, only an account that is still there lets anybody sign in, and is deleted now.
 */
export const deleteAccountOnce = <Wish, Farewell>(
  remove: (wish: Wish) => Promise<Farewell | undefined>,
  signIn: (wish: Wish) => Promise<void>,
): ((wish: Wish) => Promise<Farewell | undefined>) =>
  findOutIfRefused(remove, async (wish, refusal) => {
    if (!hasStatus(refusal, 401)) throw refusal;
    try {
      await signIn(wish);
    } catch (error) {
      if (hasStatus(error, 401, 404, 422)) return undefined;
      throw error;
    }
    return remove(wish);
  });
