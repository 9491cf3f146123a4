import { type Ref, StateController } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { HttpError, isConnectionError } from '~/core/network/HttpError';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { AppClock } from '~/core/utils/AppClock';
import { errorType } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { debugLog } from '~/core/utils/log';
import { DioClient } from '~/data/api/DioClient';
import { sessionRepositoryProvider } from '~/data/providers/sessionRepositoryProvider';
import type { AuthSession } from '~/domain/entities/AuthSession';
import type { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import { NO_WORKSHOP } from '~/domain/repositories/SessionRepository';
import { platform } from '~/platform/basics';
import { AuthState } from './AuthState';

const RESTORE_LIMIT_MS = 8_000;
const RESTORE_PAUSE_MS = 15_000;
const REFRESH_PAUSE_MS = 60_000;
/** Who has signed in and not left since, by key of the preferences. */
const MEMBER = 'ravelo_member';
const EXPIRED = 'Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.';

/** Who has signed in and not left since, for all that the phone knows. */
export const expectedMember = (): Promise<string | undefined> =>
  platform.preferences.text(MEMBER).catch(() => undefined);

/** Gets whose session it was, unless that was before: somebody else may be signed in by now. */
type OnSessionEnd = (user: User | undefined) => void;

/** Who is signed in, and in which workshop. */
export class AuthController extends StateController<AuthState> {
  /** When the member and the workshop were last asked for, whatever came of it. */
  lastBusinessRefreshAt: Temporal.Instant | undefined;
  readonly #ref: Ref;
  readonly #onSessionEnd = new Set<OnSessionEnd>();
  readonly #onFarewell = new Set<(member: string) => void>();
  /** While somebody signs out, a session that has expired is no news. */
  #leaving: Promise<void> | undefined;
  #signingIn = false;
  #refreshing: Promise<void> | undefined;
  #nextRestore: ReturnType<typeof setTimeout> | undefined;
  /** The last session that has ended was found so at the start. */
  #hasEndedBefore = false;

  constructor(ref: Ref) {
    super({ initializing: true });
    this.#ref = ref;
    DioClient.instance.onSessionExpired = () => this.sessionExpired();
    DioClient.instance.onForbidden = () => void this.#refresh();
    ref.onDispose(NetworkStatus.offline.listen((offline) => void (offline || this.#restoreAgain())));
    ref.onDispose(
      platform.otherWindows.onNews((news) => void (news.kind === 'session' && this.#followOthers(news.left))),
    );
    ref.onDispose(() => clearTimeout(this.#nextRestore));
    void this.#init();
  }

  login(loginName: string, password: string): Promise<boolean> {
    return this.signIn(this.#repository.login(loginName, password));
  }

  /** Enters with the session that `request` brings. False when it brings none: the state says why. */
  async signIn(request: Promise<AuthSession>): Promise<boolean> {
    this.#signingIn = true;
    try {
      const session = await request;
      const member = AuthState.memberOf(session);
      // A start without a connection does not tell whose work lies on the phone.
      const former = AuthState.memberOf(this.state) ?? (await expectedMember());
      if (former && former !== member) {
        this.#endSession();
        this.state = { initializing: false };
      }
      if (member) await platform.preferences.set(MEMBER, member).catch(() => {});
      this.state = { initializing: false, ...session };
      platform.otherWindows.tell({ kind: 'session' });
      return true;
    } catch (error) {
      this.state = { ...this.state, initializing: false, error: errorText(error) };
      return false;
    } finally {
      this.#signingIn = false;
    }
  }

  logout(): Promise<void> {
    this.#leaving ??= this.#leave().finally(() => {
      this.#leaving = undefined;
    });
    return this.#leaving;
  }

  /** The member has deleted his account. */
  accountDeleted(): void {
    this.#endSession();
    this.#sayFarewell();
  }

  /** The server no longer takes the token, which is gone by now. */
  sessionExpired(): void {
    if (!this.mounted || this.#leaving) return;
    this.#interrupt(EXPIRED);
  }

  /**
   * For what goes with the session, in whatever way that ends, such as following an open shift. `onEnd` is called at
   * once when that was before.
   */
  onSessionEnd(onEnd: OnSessionEnd): () => void {
    this.#onSessionEnd.add(onEnd);
    if (this.#hasEndedBefore) onEnd(undefined);
    return () => this.#onSessionEnd.delete(onEnd);
  }

  /** For what waits for its member, however long he is away, until he signs out or deletes his account. */
  onFarewell(forget: (member: string) => void): () => void {
    this.#onFarewell.add(forget);
    return () => this.#onFarewell.delete(forget);
  }

  /** Reads the member and the workshop anew, at most once a minute. */
  async refreshBusiness(): Promise<void> {
    if (!this.state.business) return;
    const last = this.lastBusinessRefreshAt;
    if (last && AppClock.distanceTo(last) < REFRESH_PAUSE_MS) return;
    this.lastBusinessRefreshAt = AppClock.now();
    await this.#refresh();
  }

  /** Takes over a newer record of the workshop, unless somebody has signed out, or into another one, meanwhile. */
  setBusiness(business: Business): void {
    if (this.state.business?.id === business.id) this.state = { ...this.state, business };
  }

  get #repository() {
    return this.#ref.read(sessionRepositoryProvider);
  }

  /** A refusal of this very question leads to no further one. */
  #refresh(): Promise<void> {
    this.#refreshing ??= this.#readMember().finally(() => {
      this.#refreshing = undefined;
    });
    return this.#refreshing;
  }

  async #readMember(): Promise<void> {
    const { state } = this;
    if (!AuthState.isSignedIn(state)) return;
    try {
      const now = await this.#repository.restoreSession();
      // Somebody may have signed out meanwhile, or saved a newer record.
      if (!this.mounted || this.state !== state || this.#leaving) return;
      if (now && AuthState.memberOf(now) === AuthState.memberOf(state)) this.#update(now);
      else this.#interrupt(NO_WORKSHOP);
    } catch (error) {
      debugLog(`[Auth] business.refresh_failed: ${errorType(error)}`);
    }
  }

  /** Records that are still the same stay: whatever watches them would load anew. */
  #update({ user, business }: AuthSession): void {
    const { state } = this;
    const isSameUser = state.user !== undefined && User.equals(state.user, user);
    const isSameBusiness = keyOf(state.business) === keyOf(business);
    if (isSameUser && isSameBusiness) return;
    this.state = { ...state, ...(!isSameUser && { user }), ...(!isSameBusiness && { business }) };
    // The server tells each member only what he may know.
    if (!isSameUser) bumpDataVersionRef(this.#ref);
  }

  async #init(): Promise<void> {
    debugLog('[AppInit] started');
    debugLog('[AppInit] useMockData=false');
    debugLog('[Auth] checking session');
    const restored = this.#repository.restoreSession();
    const tooLate = new Promise<never>((_, reject) =>
      setTimeout(() => reject(new HttpError('receiveTimeout')), RESTORE_LIMIT_MS),
    );
    try {
      const session = await Promise.race([restored, tooLate]);
      debugLog(session ? '[Auth] session restored -> dashboard' : '[Auth] unauthenticated -> login');
      this.#start(session);
    } catch (error) {
      debugLog(`[Auth] init error: ${errorType(error)} -> login`);
      // That there is no connection stands above every page.
      this.#start(isConnectionError(error) ? undefined : { error: errorText(error) });
      void this.#restoreAgain(restored);
    }
  }

  /** Somebody may have signed in before the last session was found. */
  #start(found?: AuthSession | Pick<AuthState, 'error'>): void {
    if (this.state.initializing) this.state = { initializing: false, ...found };
  }

  /** A server that is being worked on is asked until it can tell, though never while somebody signs in. */
  #restoreLater(): void {
    clearTimeout(this.#nextRestore);
    if (!this.mounted) return;
    const restore = () => (this.#signingIn ? this.#restoreLater() : void this.#restoreAgain());
    this.#nextRestore = setTimeout(restore, RESTORE_PAUSE_MS);
  }

  /** A start without an answer finds nobody, though the session on the phone may be as good as before. */
  async #restoreAgain(restored?: Promise<AuthSession | undefined>): Promise<void> {
    // A slow phone may still be looking for its token.
    if (restored) await DioClient.instance.loadToken();
    const { token } = DioClient.instance;
    const isAwaited = () => {
      const { initializing, user } = this.state;
      return token && token === DioClient.instance.token && !initializing && !user && !this.#signingIn;
    };
    if (!isAwaited()) return;
    try {
      const session = await (restored ?? this.#repository.restoreSession());
      if (session && isAwaited()) this.state = { initializing: false, ...session };
    } catch {
      this.#restoreLater();
    }
  }

  /**
   * Somebody has signed in or out in another window. The phone has one session: whoever was here before is asked to
   * sign in again, unless it is theirs, or they have left.
   */
  async #followOthers(left?: string): Promise<void> {
    const client = DioClient.instance;
    const token = await client.tokenStore.read();
    const expired = AuthState.memberOf(this.state) ?? this.state.expired;
    // A request of this window may have met the end of the session before. Whoever is back by now has begun anew.
    const isFarewell = left !== undefined && left === expired && !token;
    const isNews = token !== client.token || isFarewell;
    if (!isNews || this.state.initializing || this.#leaving || this.#signingIn) return;
    client.token = token;
    if (isFarewell) this.#forget(left);
    else if (expired) this.state = { initializing: false, error: token ? undefined : EXPIRED, expired };
    // The router leaves the open pages a moment later. Nobody else may find them.
    await new Promise((resolve) => setTimeout(resolve));
    await this.#restoreAgain();
  }

  async #leave(): Promise<void> {
    this.#endSession();
    try {
      await this.#repository.logout();
    } finally {
      this.#sayFarewell();
    }
  }

  /** Only now: an app that ends before that finds its member signed in, with all that was his. */
  #sayFarewell(): void {
    const member = AuthState.memberOf(this.state) ?? this.state.expired;
    this.#forget(member);
    platform.otherWindows.tell({ kind: 'session', left: member });
  }

  #forget(member: string | undefined): void {
    this.state = { initializing: false };
    if (member) for (const forget of this.#onFarewell) forget(member);
  }

  /** The session ends by itself. What the member was doing waits for him. */
  #interrupt(error: string): void {
    const expired = AuthState.memberOf(this.state);
    this.#endSession();
    if (!expired) return;
    debugLog('[Auth] session expired -> login');
    this.state = { initializing: false, error, expired };
  }

  #endSession(): void {
    platform.preferences.remove(MEMBER).catch(() => {});
    this.#hasEndedBefore = this.state.user === undefined;
    for (const onEnd of this.#onSessionEnd) onEnd(this.state.user);
  }
}
