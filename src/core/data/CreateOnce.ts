import { keyOf } from '~/core/container/keyOf';
import type { KnownVersions } from './KnownVersions';
import { isSettled } from './outcome';

/** How the server is told of a new record, and of what was changed in one that it has already. */
export interface Creation<Data, Made> {
  /** Sends the key along, so that a repetition gives the record that was made the first time. */
  readonly create: (data: Data, idempotencyKey: string) => Promise<Made>;
  /**
   * Without it, what was changed after the first attempt is left out. A record that can't be changed is taken back
   * here: none then, and it is made anew. What is written with `known` can be put back after a lost reply.
   */
  readonly update?: (made: Made, data: Data, known: KnownVersions<Made>) => Promise<Made | undefined>;
  /** What of the data may be changed after the first attempt; all of it when absent. */
  readonly changeable?: (data: Data) => unknown;
  /**
   * Whether somebody has gone on to the next record. The first one is then left as its list shows it: there, or not.
   */
  readonly isOther?: (sent: Data, data: Data) => boolean;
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

interface Sent<Data> {
  readonly data: Data;
  readonly key: string;
}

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
  #sent: Sent<Data> | undefined;
  /**
   * Written, but not yet as it should be. Without data once a change is on its way: nobody knows whether it arrives.
   */
  #made: { readonly sent: Sent<Data>; readonly data?: Data; readonly known: KnownVersions<Made> } | undefined;

  constructor(creation: Creation<Data, Made>, lasting?: LastingAttempt<Data>) {
    this.#creation = creation;
    this.#lasting = lasting;
    if (lasting?.sent) this.#sent = { data: lasting.sent, key: lasting.key };
  }

  /** What a `save` that has not ended well yet has sent. Given back after a restart, it goes on from there. */
  get open(): Sent<Data> | undefined {
    return this.#sent ?? this.#made?.sent;
  }

  set open(sent: Sent<Data> | undefined) {
    this.#sent = sent;
  }

  async save(data: Data): Promise<Made> {
    const { update, changeable = whole, isOther } = this.#creation;
    const { data: earlier } = this.#sent ?? this.#made ?? {};
    if (earlier !== undefined && isOther?.(earlier, data)) {
      this.#sent = undefined;
      this.#made = undefined;
    }
    if (this.#sent) await this.#send(this.#sent).catch((error) => this.#sent && Promise.reject(error));
    const key = this.#lasting?.key ?? crypto.randomUUID();
    const { sent, data: written, known } = this.#made ?? (await this.#send({ data, key }));
    const isChanged = update && (!written || keyOf(changeable(written)) !== keyOf(changeable(data)));
    if (isChanged) this.#made = { sent, known };
    const saved = isChanged ? await update(known[0], data, known) : known[0];
    this.#made = undefined;
    return saved ?? this.save(data);
  }

  async #send(sent: Sent<Data>) {
    const isRepeated = this.#sent === sent;
    this.#sent = sent;
    await this.#lasting?.keep(sent.data);
    try {
      const record = await this.#creation.create(sent.data, sent.key);
      this.#made = { sent, data: sent.data, known: [record] };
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
