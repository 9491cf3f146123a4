import { replyIn } from '~/core/network/HttpError';
import { AppClock } from '~/core/utils/AppClock';
import { parseInteger } from '~/core/utils/json';
import { platform } from '~/platform/basics';
import type { Act } from './HttpRequest';
import { nameOf } from './nameOf';

/** The last request that nobody has had an answer to: what it says, so that nobody can read it, its id, and when. */
const UNANSWERED = 'ravelo_unanswered_request';

/** After so long, the same once more is another one. */
const SAME_REQUEST_MS = 5 * 60_000;

/**
 * Whether this run of the app has made or changed anything. Who goes on like that has seen what came of the last run: a
 * record that was made by then, and taken back since, is wanted anew.
 */
let hasWritten = false;

export const noteWrite = (): void => {
  hasWritten = true;
};

export const forgetWrites = (): void => {
  hasWritten = false;
};

/** Somebody has looked at it, and knows what came of it. */
const isAnswer = (error: unknown) => (replyIn(error)?.status ?? 500) < 500;

/**
 * For what makes something. When the phone has ended the app before the answer came, and the form that comes back is
 * sent as it was, that is the same request: the server knows it by its id for five minutes, and answers it as the first.
 */
export const lasting = (act: Act): Act => ({
  ...act,
  async way(attempt, request) {
    const { headers, body } = request;
    // Photos go on their way by themselves, with keys that last.
    if (body instanceof FormData) return act.way(attempt, request);
    const { preferences } = platform;
    const read = () => preferences.text(UNANSWERED).catch(() => undefined);
    const isFirst = !hasWritten;
    noteWrite();
    const name = await nameOf(request);
    const now = AppClock.now().epochMilliseconds;
    const [left, id, since] = (await read())?.split(' ') ?? [];
    const isRecent = now - (parseInteger(since ?? '') ?? 0) < SAME_REQUEST_MS;
    if (id && left === name && isFirst && isRecent) headers.set('X-Request-Id', id);
    const sent = `${name} ${headers.get('X-Request-Id')} ${now}`;
    await preferences.set(UNANSWERED, sent).catch(() => {});
    const forget = async () => {
      if ((await read()) === sent) await preferences.remove(UNANSWERED).catch(() => {});
    };
    try {
      const reply = await act.way(attempt, request);
      await forget();
      return reply;
    } catch (error) {
      if (isAnswer(error)) await forget();
      throw error;
    }
  },
});
