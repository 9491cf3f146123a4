import { isRefusal, isSettled } from '~/core/data/outcome';
import { repeatLost } from '~/core/network/repeatLost';
import type { Act, Attempt, HttpReply, HttpRequest } from './HttpRequest';

/**
 * What the server would have answered, in another way; nothing if it has not been done. It gets the request of whoever asks
 * by then: the session of the first attempt may be over.
 */
type Find = (request: HttpRequest) => Promise<unknown>;

/** Sent, and perhaps done: by what it says, how to see whether it is. */
const inDoubt = new Map<string, Find>();

/** On its way. Who asks for the same meanwhile gets the same. */
const underWay = new Map<string, Promise<HttpReply>>();

/**
 * For what the server takes only once, such as a step, or a code that is used up. After a lost reply a refusal proves
 * nothing, so `find` sees how things stand before it is sent again, and before anybody is told that it has failed.
 */
export const takes = (find: Find): Act => ({
  async way(attempt, request) {
    const name = await nameOf(request);
    const outcome = underWay.get(name) ?? takeOnce(name, find, attempt, request).finally(() => underWay.delete(name));
    underWay.set(name, outcome);
    return outcome;
  },
});

async function takeOnce(name: string, find: Find, attempt: Attempt, request: HttpRequest): Promise<HttpReply> {
  let wasInDoubt = false;
  const look = async (): Promise<HttpReply | undefined> => {
    const data = await inDoubt.get(name)?.(request);
    if (!data) return undefined;
    inDoubt.delete(name);
    return { status: 200, header: () => undefined, data };
  };
  const lookAndSend = async (isRepeated: boolean) => {
    wasInDoubt = inDoubt.has(name);
    const done = await look();
    if (done) return done;
    // By the next attempt, the page may know of what this one has made.
    if (!wasInDoubt) inDoubt.set(name, find);
    const reply = await attempt(isRepeated);
    inDoubt.delete(name);
    return reply;
  };
  try {
    return await repeatLost(lookAndSend);
  } catch (error) {
    const isProof = isRefusal(error) && !wasInDoubt;
    const done = isProof ? undefined : await look().catch(() => undefined);
    if (!done && isSettled(error, wasInDoubt)) inDoubt.delete(name);
    return done ?? Promise.reject(error);
  }
}

/** The same for two requests exactly when they say the same. Nobody can read in it what that is, such as a password. */
async function nameOf({ method, url, body }: HttpRequest): Promise<string> {
  const content = body instanceof FormData ? await Promise.all([...body].map(contentOf)) : body;
  return digestOf(new Blob([JSON.stringify([method, url, content])]));
}

/** A file chosen twice is the same one: its beginning and its length tell it from others. */
const contentOf = async ([name, value]: [string, FormDataEntryValue]) =>
  typeof value === 'string' ? [name, value] : [name, value.size, await digestOf(value.slice(0, 1_000_000))];

async function digestOf(content: Blob): Promise<string> {
  return new Uint8Array(await crypto.subtle.digest('SHA-256', await content.arrayBuffer())).join();
}
