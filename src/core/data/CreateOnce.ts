import { keyOf } from '~/core/container/keyOf';
import { errorChain } from '~/core/utils/errors';
import { HttpError } from '../network/HttpError';

/** How the server is told of a new record, and of what was changed in one that it has already. */
export interface Creation<Data, Made> {
  /** Sends the key along, so that a repetition gives the record that was made the first time. */
  readonly create: (data: Data, idempotencyKey: string) => Promise<Made>;
  /** Without it, what was changed after the first attempt is left out. */
  readonly update?: (made: Made, data: Data) => Promise<Made>;
}

/** The server has said no, or was never asked: there is no such record. */
export function isRefusal(error: unknown): boolean {
  const reply = errorChain(error).find((cause) => cause instanceof HttpError);
  if (!reply) return !errorChain(error).some(({ name }) => name === 'FormatError' || name === 'SyntaxError');
  const { status = 0 } = reply;
  return status >= 400 && status < 500 && status !== 408 && status !== 409;
}

/**
 * One new record for each `save` that ends well, however often it has to be sent. A reply may be lost after the server has written: the next attempt
 * then repeats the earlier one to the letter, learns what came of it, and only adds what was changed since.
 */
export class CreateOnce<Data, Made> {
  readonly #creation: Creation<Data, Made>;
  /** Sent, and perhaps written. */
  #sent: { readonly data: Data; readonly key: string } | undefined;
  /** Written, but not yet as it should be. */
  #made: { readonly data: Data; readonly record: Made } | undefined;

  constructor(creation: Creation<Data, Made>) {
    this.#creation = creation;
  }

  async save(data: Data): Promise<Made> {
    if (this.#sent) await this.#send(this.#sent).catch((error) => this.#sent && Promise.reject(error));
    const { data: written, record } = this.#made ?? (await this.#send({ data, key: crypto.randomUUID() }));
    const { update } = this.#creation;
    const saved = update && keyOf(written) !== keyOf(data) ? await update(record, data) : record;
    this.#made = undefined;
    return saved;
  }

  async #send(sent: { readonly data: Data; readonly key: string }) {
    this.#sent = sent;
    try {
      const record = await this.#creation.create(sent.data, sent.key);
      this.#made = { data: sent.data, record };
      this.#sent = undefined;
      return this.#made;
    } catch (error) {
      if (isRefusal(error)) this.#sent = undefined;
      throw error;
    }
  }
}
