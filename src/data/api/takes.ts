import { isRefusal, isSettled } from '~/core/data/outcome';
import { forgetTurns, writeOnTop } from '~/core/data/writeOnTop';
import { AppClock } from '~/core/utils/AppClock';
import { refuseEmpty } from './acts';
import type { Act, Attempt, HttpReply, HttpRequest } from './HttpRequest';
import { forgetWrites, lasting, noteWrite } from './lasting';
import { nameOf } from './nameOf';

/**
 * What the server would have answered, in another way; nothing if it has not been done. It gets the request of whoever
 * asks by then: the session of the first attempt may be over.
 */
type Find = (request: HttpRequest) => Promise<unknown>;

/** After so long, whoever asks for the same may want it once more. What the page knows by then tells the two apart. */
const SAME_WISH_MS = 10 * 60_000;

/** Sent, and perhaps done: by what it says, how to see whether it is. */
const inDoubt = new Map<string, { readonly find: Find; readonly since: Temporal.Instant }>();

/** On its way. Who asks for the same meanwhile gets the same. */
const underWay = new Map<string, Promise<HttpReply>>();

/** Somebody else is here: what they ask for has nothing to do with it. */
export function forgetDoubts(): void {
  inDoubt.clear();
  underWay.clear();
  forgetWrites();
  forgetTurns();
}

/**
 * For what the server takes only once, such as a step, or a code that is used up. After a lost reply a refusal proves
 * nothing, so `find` sees how things stand before it is sent again, and before anybody is told that it has failed.
 */
export const takes = (find: Find): Act => ({
  async way(attempt, request) {
    noteWrite();
    const name = await nameOf(request);
    const outcome = underWay.get(name) ?? takeOnce(name, find, attempt, request).finally(() => underWay.delete(name));
    underWay.set(name, outcome);
    return outcome;
  },
});

/** Makes a new record whose key the server doesn't know: `find` sees whether it is there. */
export const makes = (find: Find): Act => lasting(takes(find));

async function takeOnce(name: string, find: Find, attempt: Attempt, request: HttpRequest): Promise<HttpReply> {
  const now = AppClock.now();
  const earlier = inDoubt.get(name);
  let doubt = earlier && AppClock.distanceTo(earlier.since, now) > SAME_WISH_MS ? { find, since: now } : earlier;
  let wasInDoubt = false;
  const look = async (): Promise<HttpReply | undefined> => {
    const data = await doubt?.find(request);
    if (!data) return undefined;
    inDoubt.delete(name);
    return { status: 200, header: () => undefined, data };
  };
  const lookFirst = () => {
    wasInDoubt = doubt !== undefined;
    return look();
  };
  const send = async () => {
    // By the next attempt, the page may know of what this one has made.
    doubt ??= { find, since: now };
    inDoubt.set(name, doubt);
    const reply = refuseEmpty(await attempt(wasInDoubt));
    inDoubt.delete(name);
    return reply;
  };
  try {
    return await writeOnTop(lookFirst, (done) => done ?? send);
  } catch (error) {
    const done = isRefusal(error) && wasInDoubt ? await look().catch(() => undefined) : undefined;
    if (!done && isSettled(error, wasInDoubt)) inDoubt.delete(name);
    return done ?? Promise.reject(error);
  }
}
