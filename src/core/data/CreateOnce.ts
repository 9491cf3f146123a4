import { keyOf } from '~/core/container/keyOf';
import { errorChain } from '~/core/utils/errors';
import { onlyObject, text } from '~/core/utils/json';
import { HttpError, REPEATED, replyIn } from '../network/HttpError';
import type { KnownVersions } from './KnownVersions';

/** How the server is told of a new record, and of what was changed in one that it has already. */
export interface Creation<Data, Made> {
  /** Sends the key along, so that a repetition gives the record that was made the first time. */
  readonly create: (data: Data, idempotencyKey: string) => Promise<Made>;
  /**
   * Without it, what was changed after the first attempt is left out. A record that can't be changed is taken back here:
   * none then, and it is made anew. What is written with `known` can be put back after a lost reply.
   */
  readonly update?: (made: Made, data: Data, known: KnownVersions<Made>) => Promise<Made | undefined>;
  /** What of the data may be changed after the first attempt; all of it when absent. */
  readonly changeable?: (data: Data) => unknown;
}

/** For a record that the app goes on making after a restart. */
export interface LastingAttempt<Data> {
  /** Of every request for the record. */
  readonly key: string;
  /** What an earlier attempt has sent, while nobody knows what came of it. */
  readonly sent?: Data;
  /** Writes down what is about to leave the phone; nothing once that was refused. */
  readonly keep: (sent: Data | undefined) => Promise<void>;
}

const codeIn = (body: unknown) => text(onlyObject(body)?.code);

const GONE = 'idempotent_resource_gone';

/** What an earlier attempt has made was deleted since: its key makes nothing any more. */
export const isGone = (error: unknown): boolean => codeIn(replyIn(error)?.body) === GONE;

/** The same from within the app, where the server knows no keys. */
export const goneError = (): HttpError => new HttpError('badResponse', { status: 409, body: { code: GONE } });

/** An earlier attempt has arrived after all, and it said something else. */
export const isPayloadMismatch = (error: unknown): boolean =>
  codeIn(replyIn(error)?.body) === 'idempotency_payload_mismatch';

/** The server has said no, or was never asked: there is no such record. */
export function isRefusal(error: unknown): boolean {
  const reply = replyIn(error);
  if (!reply) return !errorChain(error).some(({ name }) => name === 'FormatError' || name === 'SyntaxError');
  const { status = 0, body } = reply;
  if (status === 409) return !isAboutKey(body);
  return status >= 400 && status < 500 && status !== 408;
}

/** An earlier attempt stands in the way, and not one whose record has been deleted since. */
function isAboutKey(body: unknown): boolean {
  const code = codeIn(body);
  return code.startsWith('idempoten') && code !== GONE;
}

/** It was turned away at the door, so nobody has looked whether an earlier attempt has made the record. */
function isUnread(error: unknown): boolean {
  return [401, 419, 428, 429].includes(replyIn(error)?.status ?? 0);
}

/** Whether a key has done its work although the request failed: there is no such record, nor one from an earlier attempt. */
export const isSettled = (error: unknown, isRepeated: boolean): boolean =>
  isRefusal(error) && !((isRepeated || replyIn(error)?.extra[REPEATED] === true) && isUnread(error));

const whole = (data: unknown) => data;

/**
 * One new record for each `save` that ends well, however often it has to be sent. A reply may be lost after the server
 * has written: the next attempt then repeats the earlier one to the letter, learns what came of it, and only adds what
 * was changed since.
 */
export class CreateOnce<Data, Made> {
  readonly #creation: Creation<Data, Made>;
  readonly #lasting: LastingAttempt<Data> | undefined;
  /** Sent, and perhaps written. */
  #sent: { readonly data: Data; readonly key: string } | undefined;
  /** Written, but not yet as it should be. Without data once a change is on its way: nobody knows whether it arrives. */
  #made: { readonly data?: Data; readonly known: KnownVersions<Made> } | undefined;

  constructor(creation: Creation<Data, Made>, lasting?: LastingAttempt<Data>) {
    this.#creation = creation;
    this.#lasting = lasting;
    if (lasting?.sent) this.#sent = { data: lasting.sent, key: lasting.key };
  }

  async save(data: Data): Promise<Made> {
    if (this.#sent) await this.#send(this.#sent).catch((error) => this.#sent && Promise.reject(error));
    const key = this.#lasting?.key ?? crypto.randomUUID();
    const { data: written, known } = this.#made ?? (await this.#send({ data, key }));
    const { update, changeable = whole } = this.#creation;
    const isChanged = update && (!written || keyOf(changeable(written)) !== keyOf(changeable(data)));
    if (isChanged) this.#made = { known };
    const saved = isChanged ? await update(known[0], data, known) : known[0];
    this.#made = undefined;
    return saved ?? this.save(data);
  }

  async #send(sent: { readonly data: Data; readonly key: string }) {
    const isRepeated = this.#sent === sent;
    this.#sent = sent;
    await this.#lasting?.keep(sent.data);
    try {
      const record = await this.#creation.create(sent.data, sent.key);
      this.#made = { data: sent.data, known: [record] };
      this.#sent = undefined;
      return this.#made;
    } catch (error) {
      if (isSettled(error, isRepeated)) {
        this.#sent = undefined;
        await this.#lasting?.keep(undefined).catch(() => {});
      }
      throw error;
    }
  }
}
