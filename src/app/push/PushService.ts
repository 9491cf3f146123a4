import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { isSafePushRoute } from '~/core/push/isSafePushRoute';
import { attempt } from '~/core/utils/attempt';
import { errorType } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';
import { platform } from '~/platform';
import { AppHaptics } from '~/platform/AppHaptics';
import type { LocalNotification, PushChannel, PushMessage, PushMessaging } from '~/platform/push';
import { type PushAccount, PushRegistrar } from './PushRegistrar';
import { pushRouteFor } from './pushRouteFor';

interface PushServiceOptions {
  readonly staff: PushAccount;
  readonly customer: PushAccount;
  /** Whether the phone may be asked to let a workshop's notifications through. */
  readonly mayAskPermission: () => Promise<boolean>;
  readonly soundEnabled: () => boolean;
  /** Something has changed on the server. */
  readonly onNews: () => void;
  /** Opens a page, now or once whoever it is for has signed in. */
  readonly openRoute: (route: string) => void;
}

const description = 'İş emri, randevu talebi, teslim ve tahsilat bildirimleri';

export const PushChannels = {
  normal: { id: 'ravelo_default', name: 'Bildirimler', description, sound: true },
  silent: { id: 'ravelo_silent', name: 'Bildirimler (sessiz)', description, sound: false },
} satisfies Record<string, PushChannel>;

/** Push messages, for both halves of the app. Every call does nothing until `init` has found a messaging service. */
export class PushService {
  readonly #options: PushServiceOptions;
  #starting: Promise<void> | undefined;
  #ready: { messaging: PushMessaging; staff: PushRegistrar; customer: PushRegistrar } | undefined;

  constructor(options: PushServiceOptions) {
    this.#options = options;
  }

  async init(): Promise<void> {
    const { push } = platform;
    if (this.#starting || !push) return;
    this.#starting = this.#start(push);
    await this.#starting;
    await this.onCustomerSignedIn();
    await this.onLoggedIn();
  }

  async #start(push: PushMessaging): Promise<void> {
    const { staff, customer, soundEnabled } = this.#options;
    try {
      await push.start(Object.values(PushChannels), {
        onMessage: (message) => void this.#received(push, message),
        onBackgroundMessage: raveloPushBackgroundHandler,
        onTap: ({ data }) => this.openRoute(pushRouteFor(data)),
        onTapShown: (route) => this.openRoute(route),
      });
      await push.setForegroundSound(soundEnabled());
      const launch = await push.launchMessage();
      const route = (await push.launchRoute()) || (launch && pushRouteFor(launch.data));
      if (route) this.openRoute(route);
    } catch (error) {
      debugLog(`[Push] kurulum hatası — push kapalı: ${errorType(error)}`);
      return;
    }
    this.#ready = {
      messaging: push,
      staff: new PushRegistrar(push, staff),
      customer: new PushRegistrar(push, customer, '[CustomerPush]'),
    };
  }

  onLoggedIn = async (): Promise<void> => {
    if (this.#options.staff.owner()) await this.#ready?.staff.onSignedIn(this.#options.mayAskPermission);
  };

  onLoggedOut = async (): Promise<void> => {
    await this.#ready?.staff.onSigningOut();
    await this.#renewToken();
  };

  /** The server has ended the session while the app was closed. */
  onLoggedOutBefore = async (): Promise<void> => {
    await this.#starting;
    await this.#ready?.staff.unregisterFormer();
    await this.#renewToken();
  };

  onCustomerSignedIn = async (): Promise<void> => {
    if (this.#options.customer.owner()) await this.#ready?.customer.onSignedIn();
  };

  /** Where the server can't be told, the phone itself sees to it that no more messages come. */
  onCustomerSigningOut = async (): Promise<void> => {
    await this.#starting;
    const isHeard = await this.#ready?.customer.onSigningOut();
    if (!isHeard) await this.#renewToken();
  };

  /** Whoever is signed in may have been out of reach when the phone got its token. */
  register = async (): Promise<void> => {
    await this.#ready?.customer.register();
    await this.#ready?.staff.register();
  };

  applyForegroundSound = async (enabled: boolean): Promise<void> => {
    try {
      await this.#ready?.messaging.setForegroundSound(enabled);
    } catch (error) {
      _logPushError('push.presentation_options_failed', error);
    }
  };

  openRoute(route: string): void {
    this.#options.openRoute(isSafePushRoute(route) ? route : '/notifications');
  }

  dispose(): void {
    this.#ready?.staff.dispose();
    this.#ready?.customer.dispose();
  }

  /** Nothing comes by the old one any more. Whoever is signed in by then needs the new one, on either side. */
  async #renewToken(): Promise<void> {
    await this.#ready?.staff.deleteToken();
    await this.register();
  }

  /** The phone itself shows nothing while the app is open. */
  async #received(messaging: PushMessaging, message: PushMessage): Promise<void> {
    try {
      void AppHaptics.confirm().catch(() => {});
      this.#options.onNews();
    } catch (error) {
      _logPushError('push.foreground_refresh_failed', error);
    }
    if (!message.title && !message.body) return;
    const channel = this.#options.soundEnabled() ? PushChannels.normal : PushChannels.silent;
    const notification = notificationOf(message, channel);
    await attempt(() => messaging.show(notification), '[Push] ön plan bildirimi gösterilemedi: ');
  }
}

function notificationOf(message: PushMessage, channel: PushChannel): LocalNotification {
  const { id = JSON.stringify(message), title, body, data } = message;
  return { id: hash31(id), title, body, route: pushRouteFor(data), channel };
}

/** The same number of at most 31 bits for the same text. */
function hash31(text: string): number {
  let hash = 0;
  for (const letter of text) hash = (Math.imul(hash, 31) + letter.codePointAt(0)!) & 0x7fffffff;
  return hash;
}

/** The phone shows what comes while the app is not open; a tap on it is heard of later. */
export function raveloPushBackgroundHandler({ data }: PushMessage): void {
  debugLog(`[Push] arka plan mesajı: event=${data.event ?? null}`);
}

function _logPushError(key: string, error: unknown): void {
  debugLog(`[Push] ${key}: ${errorType(error)}`);
  CrashReporter.addBreadcrumb({ message: key, category: 'push', level: 'warning', data: { error: errorType(error) } });
}
