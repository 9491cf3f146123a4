import { keyOf } from '~/core/container/keyOf';
import { replyIn } from '~/core/network/HttpError';
import { attempt } from '~/core/utils/attempt';
import { inTurn } from '~/core/utils/inTurn';
import { listOf } from '~/core/utils/json';
import { platform } from '~/platform/basics';

const LIMIT = 5;

/** Whether a request that the server has refused, or never heard of, is worth another try. */
export function mayWorkLater(error: unknown): boolean {
  const { status } = replyIn(error) ?? {};
  return status === undefined || status >= 500 || status === 429;
}

function without<Entry>(entries: readonly Entry[], entry: Entry): Entry[] {
  return entries.filter((queued) => keyOf(queued) !== keyOf(entry));
}

/** What the server has yet to hear of, oldest first. It outlives the app. */
export class PendingQueue<Entry> {
  readonly #key: string;
  readonly #entryOf: (stored: unknown) => Entry | undefined;
  readonly #inTurn = inTurn();

  constructor(key: string, entryOf: (stored: unknown) => Entry | undefined) {
    this.#key = key;
    this.#entryOf = entryOf;
  }

  async read(): Promise<Entry[]> {
    const load = async () => listOf(JSON.parse((await platform.secureStore.read(this.#key)) || '[]'), this.#entryOf);
    return (await attempt(load, '[PendingRevoke] okunamadı: ')) ?? [];
  }

  add(entry: Entry): Promise<void> {
    return this.#inTurn(async () => this.#save([...without(await this.read(), entry), entry].slice(-LIMIT)));
  }

  remove(entry: Entry): Promise<void> {
    return this.#inTurn(async () => {
      const entries = await this.read();
      const others = without(entries, entry);
      if (others.length < entries.length) await this.#save(others);
    });
  }

  async #save(entries: Entry[]): Promise<void> {
    const store = platform.secureStore;
    await attempt(
      () => (entries.length > 0 ? store.write(this.#key, JSON.stringify(entries)) : store.delete(this.#key)),
      '[PendingRevoke] yazılamadı: ',
    );
  }
}
