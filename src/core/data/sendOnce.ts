import { keyOf } from '~/core/container/keyOf';
import { isSettled } from './outcome';

/**
 * Has the server note once what happened to a vehicle, although a reply was lost and the same is sent again. Whatever
 * was changed before the next attempt is something else that happened.
 */
export function sendOnce<Event, Noted>(send: (event: Event, idempotencyKey: string) => Promise<Noted>) {
  let open: { readonly event: string; readonly key: string } | undefined;
  return async (event: Event): Promise<Noted> => {
    const wanted = keyOf(event);
    const earlier = open?.event === wanted ? open : undefined;
    const sent = earlier ?? { event: wanted, key: crypto.randomUUID() };
    open = sent;
    try {
      const noted = await send(event, sent.key);
      open = undefined;
      return noted;
    } catch (error) {
      if (isSettled(error, earlier !== undefined)) open = undefined;
      throw error;
    }
  };
}
