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

/** Each choice counts at once. One that can't be stored is reported, and lasts until the app ends. */
export class NotificationSettingsController extends StateController<NotificationSettings> {
  #chosen: Partial<NotificationSettings> = {};

  constructor() {
    super({ defaultChannel: 'whatsapp', kvkkGuard: true, signatureEnabled: false, signatureText: '' });
    // What can't be read stays as it is for everybody.
    this.#load().catch(() => {});
  }

  setDefaultChannel = (channel: NotificationChannel) => this.#choose('defaultChannel', channel);
  setKvkkGuard = (enabled: boolean) => this.#choose('kvkkGuard', enabled);
  setSignatureEnabled = (enabled: boolean) => this.#choose('signatureEnabled', enabled);
  setSignatureText = (text: string) => this.#choose('signatureText', text);

  async #choose<K extends keyof NotificationSettings>(setting: K, value: NotificationSettings[K]): Promise<void> {
    this.#chosen = { ...this.#chosen, [setting]: value };
    this.state = { ...this.state, [setting]: value };
    await platform.preferences.set(`notif.${setting}`, value);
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
    // Somebody may have chosen while it was being read.
    this.state = { ...loaded, ...this.#chosen };
  }
}

export const notificationSettingsProvider = controllerProvider(() => new NotificationSettingsController(), {
  name: 'notificationSettings',
});
