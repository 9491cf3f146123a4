import { keyOf } from '~/core/container/keyOf';
import { isRefusal } from './CreateOnce';

/**
 * Has the server note once what happened to a vehicle, although a reply was lost and the same is sent again. Whatever was
 * changed before the next attempt is something else that happened.
 */
export function sendOnce<Event, Noted>(send: (event: Event, idempotencyKey: string) => Promise<Noted>) {
  let open: { readonly event: string; readonly key: string } | undefined;
  return async (event: Event): Promise<Noted> => {
    if (open?.event !== keyOf(event)) open = { event: keyOf(event), key: crypto.randomUUID() };
    try {
      const noted = await send(event, open.key);
      open = undefined;
      return noted;
    } catch (error) {
      if (isRefusal(error)) open = undefined;
      throw error;
    }
  };
}
