import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform';
import type { PushMessage, PushMessaging } from '~/platform/push';
import { errorType } from '../utils/errors';
import { onlyText } from '../utils/json';
import { debugLog } from '../utils/log';
import { isSafePushRoute } from './isSafePushRoute';

/** Somebody whose messages can come to this phone. */
export interface PushAccount {
  readonly isSignedIn: () => boolean;
  /** Has the server send the account's messages to the phone behind the token, or stop it. */
  readonly register: (token: string) => Promise<unknown>;
  readonly unregister: (token: string) => Promise<unknown>;
}

export interface PushServiceOptions {
  readonly staff: PushAccount;
  readonly customer?: PushAccount;
  readonly soundEnabled: () => boolean;
  /** Something has changed on the server. */
  readonly onNews: () => void;
  readonly openRoute: (route: string) => void;
}

const INBOX = '/notifications';

function routeOf({ data }: PushMessage): string {
  const route = onlyText(data.route)?.trim() ?? '';
  return isSafePushRoute(route) ? route : INBOX;
}

/** Push messages, for both halves of the app. Every call does nothing until `init` has found a messaging service. */
export class PushService {
  readonly #options: PushServiceOptions;
  #started = false;
  #messaging: PushMessaging | undefined;

  constructor(options: PushServiceOptions) {
    this.#options = options;
  }

  get isOn(): boolean {
    return this.#messaging !== undefined;
  }

  async init(): Promise<void> {
    const { push } = platform;
    if (this.#started || !push) return;
    this.#started = true;
    try {
      await push.start({
        onMessage: (message) => void this.#received(push, message),
        onTap: (message) => this.#options.openRoute(routeOf(message)),
      });
      const launch = await push.launchMessage();
      if (launch) this.#options.openRoute(routeOf(launch));
    } catch (error) {
      debugLog(`[Push] kurulum hatası — push kapalı: ${errorType(error)}`);
      return;
    }
    this.#messaging = push;
    const { customer, staff } = this.#options;
    if (customer?.isSignedIn()) await this.onCustomerSignedIn();
    if (staff.isSignedIn()) await this.onLoggedIn();
  }

  onLoggedIn = () => this.#register(this.#options.staff);
  onLoggedOut = () => this.#unregister(this.#options.staff);
  onCustomerSignedIn = () => this.#register(this.#options.customer);
  onCustomerSigningOut = () => this.#unregister(this.#options.customer);

  async #register(account: PushAccount | undefined): Promise<void> {
    const messaging = this.#messaging;
    if (!messaging || !account) return;
    await attempt(() => messaging.requestPermission(), '[Push] requestPermission başarısız: ');
    await this.#withToken('register', account.register);
  }

  async #unregister(account: PushAccount | undefined): Promise<void> {
    if (account) await this.#withToken('unregister', account.unregister);
  }

  async #withToken(step: string, send: (token: string) => Promise<unknown>): Promise<void> {
    await attempt(async () => {
      const token = await this.#messaging?.token();
      if (token) await send(token);
    }, `[Push] ${step} başarısız: `);
  }

  /** The phone itself shows nothing while the app is open. */
  async #received(messaging: PushMessaging, message: PushMessage): Promise<void> {
    this.#options.onNews();
    if (!message.title && !message.body) return;
    const sound = this.#options.soundEnabled();
    await attempt(() => messaging.show(message, { sound }), '[Push] ön plan bildirimi gösterilemedi: ');
  }
}
