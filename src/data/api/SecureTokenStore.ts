import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { AppClock } from '~/core/utils/AppClock';
import { attempt } from '~/core/utils/attempt';
import { errorType } from '~/core/utils/errors';
import { inTurn } from '~/core/utils/inTurn';
import { debugLog } from '~/core/utils/log';
import { platform } from '~/platform/basics';

const TOKEN = 'ravelo_api_token';
const INSTALL_ID = 'ravelo_install_id';
const INSTALL_MARKER = 'ravelo_install_marker';
const LOGGED_OUT = 'ravelo_logged_out';
/** Where an older version kept the token, in plain text. */
const LEGACY_TOKEN = 'solmera_api_token';

type Reason = 'logout' | 'reinstall';

/** Keeps the staff session's token, and decides at start whether a stored one may still be used. */
export class SecureTokenStore {
  /** Called when a token can't be deleted by any means. */
  static onDeleteFailed: ((error: unknown, reason: Reason) => void) | undefined = (error, reason) => {
    CrashReporter.captureMessage('auth.token_delete_failed', {
      tags: { channel: 'auth', reason, error: errorType(error) },
    });
  };

  /** A phone that is slow to forget one session must not take the next one with it. */
  readonly #inTurn = inTurn();

  /** The usable token. One left behind by a sign-out that failed, or by an earlier installation, is deleted. */
  async read(): Promise<string | undefined> {
    const [stored, reinstalled] = await Promise.all([
      attempt(() => platform.secureStore.read(TOKEN), '[TokenStore] güvenli depo okunamadı: '),
      this.#checkInstall(),
    ]);
    const loggedOut = (await platform.preferences.flag(LOGGED_OUT)) === true;
    if (!reinstalled && !loggedOut) {
      if (!stored) return this.#migrate();
      await platform.preferences.remove(LEGACY_TOKEN);
      return stored;
    }
    if (stored) await this.#delete(reinstalled ? 'reinstall' : 'logout');
    await platform.preferences.remove(LEGACY_TOKEN);
    return undefined;
  }

  /** Without a token it signs out on this device. */
  write(token: string | undefined): Promise<void> {
    return this.#inTurn(() => this.#write(token));
  }

  /** Signs out as well, but only this session. Tabs share the store: another may have signed in since, and stays so. */
  forget(token: string): Promise<void> {
    return this.#inTurn(async () => {
      const stored = await attempt(() => platform.secureStore.read(TOKEN), '[TokenStore] güvenli depo okunamadı: ');
      if (!stored || stored === token) await this.#write(undefined);
    });
  }

  async #write(token: string | undefined): Promise<void> {
    if (token) {
      await platform.secureStore.write(TOKEN, token);
      await platform.preferences.remove(LOGGED_OUT);
    } else {
      await attempt(() => platform.preferences.set(LOGGED_OUT, true), '[TokenStore] çıkış işaretlenemedi: ');
      await this.#delete('logout');
    }
    await platform.preferences.remove(LEGACY_TOKEN);
  }

  /** Whether the secrets outlived an app that was removed: then its preferences are gone and the install id is not. */
  async #checkInstall(): Promise<boolean> {
    const marker = await platform.preferences.text(INSTALL_MARKER);
    const id = await attempt(() => platform.secureStore.read(INSTALL_ID), '[TokenStore] kurulum kimliği okunamadı: ');
    if (marker) {
      if (id !== marker) await this.#writeInstallId(marker);
      return false;
    }
    const fresh = String(AppClock.now().epochNanoseconds / 1000n);
    await platform.preferences.set(INSTALL_MARKER, fresh);
    await this.#writeInstallId(fresh);
    return Boolean(id);
  }

  async #writeInstallId(id: string): Promise<void> {
    await attempt(() => platform.secureStore.write(INSTALL_ID, id), '[TokenStore] kurulum kimliği yazılamadı: ');
  }

  async #migrate(): Promise<string | undefined> {
    const legacy = await platform.preferences.text(LEGACY_TOKEN);
    if (!legacy) return undefined;
    const move = async () => {
      await platform.secureStore.write(TOKEN, legacy);
      await platform.preferences.remove(LEGACY_TOKEN);
      debugLog('[TokenStore] eski token güvenli depoya taşındı');
    };
    await attempt(move, '[TokenStore] taşıma başarısız, sonra denenecek: ');
    return legacy;
  }

  async #delete(reason: Reason): Promise<void> {
    try {
      await platform.secureStore.delete(TOKEN);
      return;
    } catch (error) {
      debugLog(`[TokenStore] güvenli depo silinemedi: ${errorType(error)}`);
    }
    try {
      await platform.secureStore.deleteAll();
      const marker = await platform.preferences.text(INSTALL_MARKER);
      if (marker) await this.#writeInstallId(marker);
    } catch (error) {
      SecureTokenStore.onDeleteFailed?.(error, reason);
    }
  }
}
