import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform';

const QUEUE = 'ravelo_pending_revoke';
const LIMIT = 5;

/** Tokens whose sign-out the server has yet to hear of, oldest first. */
export class PendingRevokeQueue {
  async read(): Promise<string[]> {
    const tokens = await attempt(async () => {
      const stored: unknown = JSON.parse((await platform.secureStore.read(QUEUE)) || '[]');
      const isToken = (entry: unknown) => typeof entry === 'string' && entry !== '';
      return Array.isArray(stored) ? (stored.filter(isToken) as string[]) : [];
    }, '[PendingRevoke] okunamadı: ');
    return tokens ?? [];
  }

  async add(token: string): Promise<void> {
    const others = (await this.read()).filter((queued) => queued !== token);
    await this.#save([...others, token].slice(-LIMIT));
  }

  async remove(token: string): Promise<void> {
    const tokens = await this.read();
    if (tokens.includes(token)) await this.#save(tokens.filter((queued) => queued !== token));
  }

  async #save(tokens: string[]): Promise<void> {
    const store = platform.secureStore;
    await attempt(
      () => (tokens.length > 0 ? store.write(QUEUE, JSON.stringify(tokens)) : store.delete(QUEUE)),
      '[PendingRevoke] yazılamadı: ',
    );
  }
}
