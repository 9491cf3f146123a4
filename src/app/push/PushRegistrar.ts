import { CustomerApiException } from '~/core/network/CustomerApiException';
import { errorType } from '~/core/utils/errors';
import { inTurn } from '~/core/utils/inTurn';
import { debugLog } from '~/core/utils/log';
import type { PushTokenSource } from '~/platform/push';

/** Somebody whose messages can come to this phone. */
export interface PushAccount {
  /** Who is signed in, such as by their session's token; none when nobody is. */
  readonly owner: () => string | undefined;
  /** Has the server send the owner's messages to the phone behind the token, or stop it. */
  readonly register: (token: string, owner: string) => Promise<unknown>;
  readonly unregister: (token: string, owner: string) => Promise<unknown>;
}

/**
 * Has the server know, for as long as somebody is signed in, where their messages go. What fails is tried again at the
 * next sign-in or start.
 */
export class PushRegistrar {
  readonly #source: PushTokenSource;
  readonly #account: PushAccount;
  /** Begins the lines of the debug log. */
  readonly #tag: string;
  /** What the server knows: the same token of another owner is news to it. */
  #registered: { token: string; owner: string } | undefined;
  #isSignedIn = false;
  #asking: Promise<void> | undefined;
  #stopFollowing: (() => void) | undefined;
  /** Whoever signs out while the phone is being registered is taken off the list after it, not before. */
  readonly #inTurn = inTurn();

  constructor(source: PushTokenSource, account: PushAccount, tag = '[Push]') {
    this.#source = source;
    this.#account = account;
    this.#tag = tag;
  }

  /** The phone asks its user only with `mayAsk`; the token counts whatever the answer. */
  async onSignedIn(mayAsk: () => Promise<boolean> = async () => true): Promise<void> {
    this.#isSignedIn = true;
    this.#asking ??= this.#ask(mayAsk).finally(() => {
      this.#asking = undefined;
    });
    await this.#asking;
    await this.register();
    if (!this.#isSignedIn) return;
    this.#stopFollowing ??= this.#source.onTokenRefresh((next) => void this.#register(next));
  }

  /** Has the server know where to send the owner's messages now. */
  async register(): Promise<void> {
    const token = this.#isSignedIn && (await this.#guard('getToken', () => this.#source.token()));
    if (token) await this.#register(token);
  }

  /**
   * Call it while the session still counts, where the server wants to know whose it is. False when it may go on sending
   * the owner's messages here.
   */
  async onSigningOut(): Promise<boolean> {
    this.#isSignedIn = false;
    this.dispose();
    return this.#inTurn(async () => {
      const registered = this.#registered;
      this.#registered = undefined;
      return registered !== undefined && (await this.#unregister(registered.token, registered.owner));
    });
  }

  /** For somebody whose session had ended before the app was started. */
  async unregisterFormer(): Promise<void> {
    const token = await this.#guard('getToken', () => this.#source.token());
    if (token) await this.#unregister(token, '');
  }

  /** Has nothing reach this phone by its token any more, whoever it was registered for. */
  async deleteToken(): Promise<void> {
    await this.#guard('deleteToken', () => this.#source.deleteToken());
  }

  dispose(): void {
    this.#stopFollowing?.();
    this.#stopFollowing = undefined;
  }

  async #ask(mayAsk: () => Promise<boolean>): Promise<void> {
    if (await this.#guard('shouldAskPermission', mayAsk)) {
      await this.#guard('requestPermission', () => this.#source.requestPermission());
    }
  }

  #register(token: string): Promise<void> {
    return this.#inTurn(async () => {
      const owner = this.#account.owner();
      if (!token || !owner || !this.#isSignedIn) return;
      if (this.#registered?.token === token && this.#registered.owner === owner) return;
      await this.#guard('register', async () => {
        await this.#account.register(token, owner);
        this.#registered = { token, owner };
      });
    });
  }

  async #unregister(token: string, owner: string): Promise<boolean> {
    const isHeard = await this.#guard('unregister', async () => {
      await this.#account.unregister(token, owner);
      return true;
    });
    return isHeard ?? false;
  }

  async #guard<T>(step: string, action: () => Promise<T>): Promise<T | undefined> {
    try {
      return await action();
    } catch (error) {
      debugLog(`${this.#tag} ${step} başarısız: ${reasonOf(error)}`);
      return undefined;
    }
  }
}

const reasonOf = (error: unknown) =>
  error instanceof CustomerApiException ? (error.code ?? error.statusCode) : errorType(error);
