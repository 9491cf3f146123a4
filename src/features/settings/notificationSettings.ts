import { controllerProvider, StateController } from '~/core/container';
import type { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { platform } from '~/platform';

/** How messages to customers are sent from this phone, whoever is signed in. */
export interface NotificationSettings {
  /** Stands first where a message is sent. */
  readonly defaultChannel: NotificationChannel;
  /** Asks before a message goes to a customer who has not agreed to get any. */
  readonly kvkkGuard: boolean;
  readonly signatureEnabled: boolean;
  readonly signatureText: string;
}

export class NotificationSettingsController extends StateController<NotificationSettings> {
  constructor() {
    super({ defaultChannel: 'whatsapp', kvkkGuard: true, signatureEnabled: false, signatureText: '' });
    // What can't be read stays as it is for everybody.
    this.#load().catch(() => {});
  }

  async #load(): Promise<void> {
    const { preferences } = platform;
    const channel = await preferences.text('notif.defaultChannel');
    const loaded: NotificationSettings = {
      // Text messages are no longer sent: who preferred them gets the other kind without a chat.
      defaultChannel: channel === 'email' || channel === 'sms' ? 'email' : 'whatsapp',
      kvkkGuard: (await preferences.flag('notif.kvkkGuard')) ?? true,
      signatureEnabled: (await preferences.flag('notif.signatureEnabled')) ?? false,
      signatureText: (await preferences.text('notif.signatureText')) ?? '',
    };
    if (this.mounted) this.state = loaded;
  }
}

export const notificationSettingsProvider = controllerProvider(() => new NotificationSettingsController(), {
  name: 'notificationSettings',
});
