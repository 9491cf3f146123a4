import { replyIn } from '~/core/network/HttpError';
import { platform } from '~/platform/basics';
import type { Act } from './HttpRequest';
import { nameOf } from './nameOf';

/** The last request that nobody has had an answer to: what it says, so that nobody can read it, and its id. */
const UNANSWERED = 'ravelo_unanswered_request';

/** What was sent in this run of the app, which knows by other means what came of it. */
const sentHere = new Set<string>();

export const forgetSent = (): void => sentHere.clear();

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
    const name = await nameOf(request);
    const [left, id] = (await read())?.split(' ') ?? [];
    if (id && left === name && !sentHere.has(name)) headers.set('X-Request-Id', id);
    sentHere.add(name);
    const sent = `${name} ${headers.get('X-Request-Id')}`;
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
