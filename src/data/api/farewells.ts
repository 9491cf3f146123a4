import { onlyObject, onlyText, text } from '~/core/utils/json';
import { removes } from './acts';
import { CUSTOMER_LIMITS, publicClient } from './openClients';
import { mayWorkLater, PendingQueue } from './PendingQueue';

/** Ends something on the server for somebody who leaves this phone. */
interface Farewell {
  readonly method: 'post' | 'delete';
  readonly url: string;
  readonly data?: object;
  /** Of the session that it is about; none where the server doesn't ask whose it is. */
  readonly token?: string;
}

const owed = new PendingQueue<Farewell>('ravelo_pending_farewells', (stored) => {
  const farewell = onlyObject(stored);
  return (
    farewell && {
      method: farewell.method === 'delete' ? 'delete' : 'post',
      url: text(farewell.url),
      data: onlyObject(farewell.data),
      token: onlyText(farewell.token),
    }
  );
});

const send = ({ method, url, data, token }: Farewell) =>
  publicClient()[method](url, data, {
    ...removes,
    ...CUSTOMER_LIMITS,
    headers: token ? { Authorization: `Bearer ${token}` } : {},
  });

/** Fails when the server has not heard of it, which is made up for later. */
export async function sayFarewell(farewell: Farewell): Promise<void> {
  try {
    await send(farewell);
  } catch (error) {
    if (mayWorkLater(error)) await owed.add(farewell);
    throw error;
  }
}

let saying: Promise<void> | undefined;

/** Those that are owed, once for all who ask meanwhile. */
export function sayOwedFarewells(): Promise<void> {
  saying ??= sayAll().finally(() => {
    saying = undefined;
  });
  return saying;
}

/** For tests, in which the app ends at any moment and begins anew in the same process. */
export const forgetFarewells = (): void => {
  saying = undefined;
};

/** In their order: a phone can't be taken off its owner's list once the session is over. */
async function sayAll(): Promise<void> {
  for (const farewell of await owed.read()) {
    const isOwed = await send(farewell).then(() => false, mayWorkLater);
    if (!isOwed) await owed.remove(farewell);
  }
}
