import { controllerProvider, StateController } from '~/core/container';
import type { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';

/** The signature typed last, whoever it is for. That of each workshop stands under this key with its id. */
const SIGNATURE = 'notif.signatureText';

/** How messages to customers are sent from this phone, whoever is signed in. Only the signature is the workshop's. */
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
  readonly #ownSignature: string | undefined;
  #chosen: Partial<NotificationSettings> = {};

  constructor(businessId?: string) {
    super({ defaultChannel: 'whatsapp', kvkkGuard: true, signatureEnabled: false, signatureText: '' });
    this.#ownSignature = businessId && `${SIGNATURE}.${businessId}`;
    // What can't be read stays as it is for everybody.
    this.#load().catch(() => {});
  }

  setDefaultChannel = (channel: NotificationChannel) => this.#choose('defaultChannel', channel);
  setKvkkGuard = (enabled: boolean) => this.#choose('kvkkGuard', enabled);
  setSignatureEnabled = (enabled: boolean) => this.#choose('signatureEnabled', enabled);
  setSignatureText = async (text: string) => {
    await this.#choose('signatureText', text);
    if (this.#ownSignature) await platform.preferences.set(this.#ownSignature, text);
  };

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
      signatureText: (await this.#loadSignature()) ?? '',
    };
    // Somebody may have chosen while it was being read.
    this.state = { ...loaded, ...this.#chosen };
  }

  async #loadSignature(): Promise<string | undefined> {
    const { preferences } = platform;
    if (!this.#ownSignature) return undefined;
    const own = await preferences.text(this.#ownSignature);
    const isTaken = (await preferences.keys()).some((key) => key.startsWith(`${SIGNATURE}.`));
    if (own !== undefined || isTaken) return own;
    // An earlier version kept one for everybody: it goes to the first workshop that asks for it.
    const former = await preferences.text(SIGNATURE);
    if (former) preferences.set(this.#ownSignature, former).catch(() => {});
    return former;
  }
}

export const notificationSettingsProvider = controllerProvider(
  // The workshop is known also while its member has to sign in again.
  (ref) => new NotificationSettingsController(ref.watch(memberProvider, (member) => member?.split('@')[1])),
  { name: 'notificationSettings' },
);
