import { type Ref, StateController } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { errorType } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { debugLog } from '~/core/utils/log';
import { DioClient } from '~/data/api/DioClient';
import { authRepositoryProvider } from '~/data/providers/authRepositoryProvider';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import type { AuthSession } from '~/domain/entities/AuthSession';
import type { Business } from '~/domain/entities/Business';
import type { StaffJoin } from '~/domain/repositories/AuthRepository';
import { intakeDraftStoreProvider } from '~/features/quick_intake/IntakeDraftStore';
import { RecentSearches } from '~/features/search/RecentSearches';
import { liveChatTokenProvider } from '~/features/support/liveChatTokenProvider';
import type { AuthState } from './AuthState';

const RESTORE_LIMIT_MS = 8_000;
const REFRESH_PAUSE_MS = 60_000;

/** Who is signed in, and in which workshop. */
export class AuthController extends StateController<AuthState> {
  /** When the workshop's record was last asked for, whatever came of it. */
  lastBusinessRefreshAt: Temporal.Instant | undefined;
  readonly #ref: Ref;
  /** While somebody signs out, a session that has expired is no news. */
  #leaving = false;

  constructor(ref: Ref) {
    super({ initializing: true });
    this.#ref = ref;
    DioClient.instance.onSessionExpired = () => this.sessionExpired();
    void this.#init();
  }

  login(loginName: string, password: string): Promise<boolean> {
    return this.#signIn(this.#repository.login(loginName, password));
  }

  /** For a customer who changes over to the workshop's side. */
  loginWithAppTicket(ticket: string): Promise<boolean> {
    return this.#signIn(this.#repository.loginWithAppTicket(ticket));
  }

  joinAsStaff(person: StaffJoin): Promise<boolean> {
    return this.#signIn(this.#repository.joinWithInvite(person));
  }

  async logout(): Promise<void> {
    this.#leaving = true;
    this.#forgetWork();
    try {
      await this.#repository.logout();
    } finally {
      this.#leaving = false;
      this.state = { initializing: false };
    }
  }

  /** Gives the server's parting words. A refusal is thrown and changes nothing. */
  async deleteAccount(password: string): Promise<string | undefined> {
    const message = await this.#repository.deleteAccount(password);
    this.#forgetWork();
    this.state = { initializing: false };
    return message;
  }

  /** The server no longer takes the token, which is gone by now. */
  sessionExpired(): void {
    if (!this.mounted || !this.state.user || this.#leaving) return;
    debugLog('[Auth] session expired -> login');
    this.#forgetWork();
    this.state = { initializing: false, error: 'Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.' };
  }

  /** Reads the workshop's record anew, at most once a minute. */
  async refreshBusiness(): Promise<void> {
    const { business } = this.state;
    if (!business) return;
    const now = AppClock.now();
    const last = this.lastBusinessRefreshAt;
    if (last && now.epochMilliseconds - last.epochMilliseconds < REFRESH_PAUSE_MS) return;
    this.lastBusinessRefreshAt = now;
    try {
      const fresh = await this.#ref.read(businessRepositoryProvider).getBusiness();
      // Somebody may have signed out, or into another workshop, in the meantime.
      if (this.state.business?.id === business.id) this.setBusiness(fresh);
    } catch (error) {
      debugLog(`[Auth] business.refresh_failed: ${errorType(error)}`);
    }
  }

  setBusiness(business: Business): void {
    this.state = { ...this.state, business };
  }

  get #repository() {
    return this.#ref.read(authRepositoryProvider);
  }

  async #init(): Promise<void> {
    debugLog('[AppInit] started');
    debugLog('[AppInit] useMockData=false');
    debugLog('[Auth] checking session');
    try {
      const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, RESTORE_LIMIT_MS));
      const session = await Promise.race([this.#repository.restoreSession(), tooLate]);
      debugLog(session ? '[Auth] session restored -> dashboard' : '[Auth] unauthenticated -> login');
      this.state = { initializing: false, ...session };
    } catch (error) {
      debugLog(`[Auth] init error: ${errorType(error)} -> login`);
      this.state = { initializing: false };
    }
  }

  #signIn(request: Promise<AuthSession>): Promise<boolean> {
    return request.then(
      (session) => {
        this.state = { initializing: false, ...session };
        return true;
      },
      (error) => {
        this.state = { ...this.state, initializing: false, error: errorText(error) };
        return false;
      },
    );
  }

  /** Nothing that one person typed or searched for is left to the next. */
  #forgetWork(): void {
    void this.#ref.read(intakeDraftStoreProvider).clearAll();
    void RecentSearches.clearAll();
    this.#ref.read(liveChatTokenProvider.controller).state = undefined;
  }
}
