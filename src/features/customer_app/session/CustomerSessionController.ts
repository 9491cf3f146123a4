import { StateController } from '~/core/container';
import { HttpError, replyIn } from '~/core/network/HttpError';
import { needsLegal } from '~/core/network/legalTexts';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { attempt } from '~/core/utils/attempt';
import { errorType, FormatError, TimeoutError } from '~/core/utils/errors';
import { onlyObject } from '~/core/utils/json';
import { debugLog } from '~/core/utils/log';
import type { CustomerTokenStore } from '~/data/api/CustomerTokenStore';
import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import type { CustomerSession } from '~/domain/entities/CustomerSession';
import type { CustomerSessionRepository } from '~/domain/repositories/CustomerSessionRepository';
import { platform } from '~/platform/basics';

const HOOK_LIMIT_MS = 4_000;

export interface CustomerSessionState {
  /** The vehicle owner who is signed in, as last read. */
  readonly account?: CustomerAccount;
  /** The app has just started and does not know yet. */
  readonly loading: boolean;
  /** New legal texts have to be accepted before anything else works. */
  readonly legalPending: boolean;
  /** There is a session, but not whose it is: the account could not be read. */
  readonly unread: boolean;
}

const SIGNED_OUT: CustomerSessionState = { loading: false, legalPending: false, unread: false };

/** Whatever else fails is a fault of the app itself. */
const isOfServer = (error: unknown) => error instanceof HttpError || error instanceof FormatError;

/** The vehicle owner's session. It knows nothing of the workshop's, which may be open beside it. */
export class CustomerSessionController extends StateController<CustomerSessionState> {
  /** What every request of the vehicle owner's side is sent with. */
  token: string | undefined;
  /** Runs while the session is still good, before it ends; after it where the server has ended it. */
  onSigningOut: (() => Promise<void>) | undefined;

  readonly #onFarewell = new Set<(account: number) => void>();
  readonly #repository: CustomerSessionRepository;
  readonly #store: CustomerTokenStore;
  #stopAwaiting: (() => void) | undefined;
  /** Of each look at the account, the number: what an earlier one saw may come later. */
  #lastLook = 0;
  #newestSeen = 0;
  readonly #stopFollowing = platform.otherWindows.onNews(({ kind }) => {
    if (kind === 'session' && !this.state.loading) void this.#restore();
  });

  constructor(repository: CustomerSessionRepository, store: CustomerTokenStore) {
    super({ ...SIGNED_OUT, loading: true });
    this.#repository = repository;
    this.#store = store;
    void this.#restore();
  }

  async #restore(): Promise<void> {
    const { token } = this;
    const stored = await attempt(() => this.#store.read(), '[CustomerSession] oturum okunamadı: ');
    // Somebody was faster and has signed in.
    if (token !== this.token || (token && token === stored)) return;
    this.token = stored;
    this.state = { ...SIGNED_OUT, loading: stored !== undefined };
    await this.refresh();
  }

  /** Reads the account again. A reply that comes after the session has changed is about somebody else. */
  async refresh(): Promise<void> {
    const { token } = this;
    if (!token) return;
    const look = ++this.#lastLook;
    const isNews = () => token === this.token && look > this.#newestSeen;
    try {
      const account = await this.#repository.me(token);
      if (!isNews()) return;
      this.#newestSeen = look;
      this.state = { ...SIGNED_OUT, account, legalPending: account.pending.length > 0 };
    } catch (error) {
      if (!isOfServer(error)) throw error;
      if (isNews()) await this.#couldNotRead(replyIn(error));
    }
  }

  /** Takes over what the server has answered to a change of the account. */
  changed(account: CustomerAccount): void {
    if (this.state.account?.id !== account.id) return;
    this.#newestSeen = ++this.#lastLook;
    this.state = { ...this.state, account };
  }

  async #couldNotRead({ status, body }: Partial<HttpError> = {}): Promise<void> {
    if (status === 401) return this.clear();
    const { account } = this.state;
    const unread = account === undefined;
    const legalPending = this.state.legalPending || needsLegal(status, onlyObject(body)?.code);
    this.state = { account, loading: false, legalPending, unread };
    if (unread) this.#awaitNetwork();
  }

  /** Without a connection there is nothing to tap for: the account is read as soon as there is one. */
  #awaitNetwork(): void {
    if (this.#stopAwaiting || !NetworkStatus.offline.state) return;
    this.#stopAwaiting = NetworkStatus.offline.listen((isOffline) => {
      if (isOffline) return;
      this.#forgetNetwork();
      if (this.mounted && !this.state.account) void this.refresh();
    });
  }

  #forgetNetwork(): void {
    this.#stopAwaiting?.();
    this.#stopAwaiting = undefined;
  }

  async signIn({ token, account }: CustomerSession): Promise<void> {
    const former = this.token;
    if (former && former !== token) this.#repository.logout(former).catch(() => {});
    this.token = token;
    // Whoever was here leaves first, or their name would stand over the next one's records until the token is stored.
    if (this.state.account?.id !== account.id) this.state = SIGNED_OUT;
    await this.#store.write(token);
    platform.otherWindows.tell({ kind: 'session' });
    if (token !== this.token) return;
    this.state = { ...SIGNED_OUT, account };
    await this.refresh();
  }

  /** What has to happen before may fail or take too long, and the server may not hear of it; it ends all the same. */
  async signOut(): Promise<void> {
    const { token, state } = this;
    try {
      const tooLate = new Promise((_, reject) => setTimeout(reject, HOOK_LIMIT_MS, new TimeoutError()));
      await Promise.race([this.onSigningOut?.(), tooLate]);
    } catch (error) {
      debugLog(`[CustomerSession] çıkış öncesi adım başarısız: ${errorType(error)}`);
    }
    await this.#forget(token);
    this.#sayFarewell(state);
    if (!token) return;
    try {
      await this.#repository.logout(token);
    } catch (error) {
      if (!isOfServer(error)) throw error;
    }
  }

  /** The server has ended the session. Given the token that a request was sent with, only if it still counts. */
  async clear(sentToken = this.token): Promise<void> {
    if (!this.token || sentToken !== this.token) return;
    await this.#forget(sentToken);
    this.onSigningOut?.().catch(() => {});
  }

  /** The owner of this session has deleted the account. */
  async accountDeleted(token: string): Promise<void> {
    const { state } = this;
    await this.clear(token);
    this.#sayFarewell(state);
  }

  /** For what waits for its owner, however long they are away, until they sign out or delete the account. */
  onFarewell(forget: (account: number) => void): () => void {
    this.#onFarewell.add(forget);
    return () => this.#onFarewell.delete(forget);
  }

  #sayFarewell({ account }: CustomerSessionState): void {
    if (account) for (const forget of this.#onFarewell) forget(account.id);
  }

  async #forget(token: string | undefined): Promise<void> {
    if (token !== this.token) return;
    this.token = undefined;
    this.#forgetNetwork();
    this.state = SIGNED_OUT;
    await this.#store.write(undefined);
    platform.otherWindows.tell({ kind: 'session' });
  }

  markLegalPending(): void {
    const { account } = this.state;
    if (account) this.state = { ...SIGNED_OUT, account, legalPending: true };
  }

  override dispose(): void {
    this.#forgetNetwork();
    this.#stopFollowing();
    super.dispose();
  }
}
