import { isRefusal } from '~/core/data/outcome';
import { findOutIfRefused } from './findOutIfRefused';

/**
 * For what uses up its code, or puts an end to the password that it asks for. When a reply was lost, the next attempt is
 * refused: whoever can sign in with the new password by then has done it.
 */
export const signInIfRefused = <Wish, Done>(
  act: (wish: Wish) => Promise<Done>,
  signIn: (wish: Wish) => Promise<Done>,
): ((wish: Wish) => Promise<Done>) =>
  findOutIfRefused(act, (wish, refusal) =>
    signIn(wish).catch((error) => Promise.reject(isRefusal(error) ? refusal : error)),
  );
