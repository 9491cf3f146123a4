import { provider } from '~/core/container';
import { errorType } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';
import { platform } from '~/platform';

const PREFIX = 'intake_draft.';

/** Intakes that were begun and not yet sent, with the personal data typed so far. */
export class IntakeDraftStore {
  /** Removes the drafts of everybody who has used this phone. */
  async clearAll(): Promise<void> {
    try {
      const keys = Object.keys(await platform.secureStore.readAll());
      for (const key of keys) if (key.startsWith(PREFIX)) await this.#delete(key);
    } catch (error) {
      debugLog(`[IntakeDraftStore] listelenemedi: ${errorType(error)}`);
    }
  }

  async #delete(key: string): Promise<void> {
    try {
      await platform.secureStore.delete(key);
    } catch (error) {
      debugLog(`[IntakeDraftStore] silinemedi: ${errorType(error)}`);
    }
  }
}

export const intakeDraftStoreProvider = provider(() => new IntakeDraftStore(), { name: 'intakeDraftStore' });
