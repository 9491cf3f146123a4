import { isRefusal } from '~/core/data/outcome';

/**
 * For what can be done only once, such as setting a password with a code, and which the server knows no key for. After a
 * lost reply, a refusal may mean that it is done already: `findOut` tells, or fails.
 */
export function findOutIfRefused<Wish, Done>(
  write: (wish: Wish) => Promise<Done>,
  findOut: (wish: Wish, refusal: unknown) => Promise<Done>,
): (wish: Wish) => Promise<Done> {
  let isUnanswered = false;
  return (wish) =>
    write(wish).catch((failure) => {
      if (isUnanswered && isRefusal(failure)) return findOut(wish, failure);
      isUnanswered ||= !isRefusal(failure);
      throw failure;
    });
}
