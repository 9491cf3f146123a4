import { StateController } from '~/core/container';
import { errorType, TimeoutError } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';

const HOOK_LIMIT_MS = 4_000;

export interface CustomerSessionState {
  /** The vehicle owner who is signed in. */
  readonly account?: { readonly id: number };
}

export class CustomerSessionController extends StateController<CustomerSessionState> {
  /** Runs while the session is still good, before it ends. */
  onSigningOut: (() => Promise<void>) | undefined;

  constructor() {
    super({});
  }

  /** What has to happen before may fail or take too long; the session ends all the same. */
  async signOut(): Promise<void> {
    try {
      const tooLate = new Promise((_, reject) => setTimeout(reject, HOOK_LIMIT_MS, new TimeoutError()));
      await Promise.race([this.onSigningOut?.(), tooLate]);
    } catch (error) {
      debugLog(`[CustomerSession] çıkış öncesi adım başarısız: ${errorType(error)}`);
    }
    this.state = {};
  }
}
