import { replyIn } from '~/core/network/HttpError';
import { repeatLost } from '~/core/network/repeatLost';
import { FormatError } from '~/core/utils/errors';
import { isRouteMissing } from '~/core/utils/errorText';
import { onlyObject, text } from '~/core/utils/json';
import type { Act, HttpReply } from './HttpRequest';
import { noteWrite } from './lasting';

/** Changes nothing that anybody would mind twice, such as a sign-in or a link that is asked for. */
export const asks: Act = { way: (attempt) => repeatLost(attempt) };

/** Says how something has to be from now on: it may arrive twice. */
export const sets: Act = asks;

/** Is sent once, whatever becomes of it. */
export const once: Act = { way: (attempt) => attempt(false) };

/** Anybody may send nothing. A server that is done says so by 204, or by what it has made. */
export function refuseEmpty(reply: HttpReply): HttpReply {
  if (reply.data === '' && reply.status !== 204) throw new FormatError('an empty reply');
  return reply;
}

/** Writes over a record that was read right before. What a lost reply may have done is for `writeOnTop` to see. */
export const edits: Act = {
  async way(attempt) {
    noteWrite();
    return refuseEmpty(await attempt(false));
  },
};

/** Takes something away. What is missing has gone already. */
export const removes: Act = {
  way(attempt) {
    noteWrite();
    return repeatLost(attempt).catch((error) => {
      const { status, body } = replyIn(error) ?? {};
      if (status !== 404 || isRouteMissing(text(onlyObject(body)?.message))) throw error;
      return { status: 404, header: () => undefined, data: undefined };
    });
  },
};
