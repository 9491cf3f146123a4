import { AppClock } from '~/core/utils/AppClock';
import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform/basics';

const TOKEN = 'ravelo_customer_token';
const INSTALL_MARKER = 'ravelo_customer_install';
const INSTALL_ID = 'ravelo_customer_install_id';

/** Keeps the vehicle owner's token across restarts. */
export interface CustomerTokenStore {
  read(): Promise<string | undefined>;
  /** Without a token the stored one is deleted. */
  write(token: string | undefined): Promise<void>;
}

/** Secrets outlive an app that was removed, its preferences don't: that tells an earlier installation's token. */
export class SecureCustomerTokenStore implements CustomerTokenStore {
  async read(): Promise<string | undefined> {
    const stored = await attempt(
      async () => ({
        token: await platform.secureStore.read(TOKEN),
        installId: await platform.secureStore.read(INSTALL_ID),
      }),
      '[CustomerToken] güvenli depo okunamadı: ',
    );
    if (!stored) return undefined;
    const marker = await platform.preferences.text(INSTALL_MARKER);
    if (marker) {
      if (stored.installId !== marker) await this.#safeWrite(marker);
      return stored.token || undefined;
    }
    await this.#mark();
    if (stored.token) await this.#safeDelete();
    return undefined;
  }

  async write(token: string | undefined): Promise<void> {
    if (!token) return this.#safeDelete();
    // Without the mark the session lasts until the app ends, which is better than none.
    await attempt(() => this.#markOnce(), '[CustomerToken] kurulum işaretlenemedi: ');
    await platform.secureStore.write(TOKEN, token);
  }

  async #markOnce(): Promise<void> {
    if (!(await platform.preferences.text(INSTALL_MARKER))) await this.#mark();
  }

  async #mark(): Promise<void> {
    const marker = String(AppClock.now().epochNanoseconds / 1000n);
    await platform.preferences.set(INSTALL_MARKER, marker);
    await this.#safeWrite(marker);
  }

  async #safeWrite(marker: string): Promise<void> {
    await attempt(() => platform.secureStore.write(INSTALL_ID, marker), '[CustomerToken] yazılamadı: ');
  }

  async #safeDelete(): Promise<void> {
    await attempt(() => platform.secureStore.delete(TOKEN), '[CustomerToken] silinemedi: ');
  }
}
