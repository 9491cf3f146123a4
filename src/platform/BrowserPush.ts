import type { LocalNotification, PushListeners, PushMessage, PushMessaging } from './push';

const TOKEN = 'push_token';

/**
 * Messages for as long as the app is open in a window, read from a stream of the server's. What has to reach a closed
 * app takes a phone's messaging service.
 */
export class BrowserPush implements PushMessaging {
  readonly #address: string;
  #listeners: PushListeners | undefined;
  #stream: EventSource | undefined;

  constructor(address: string) {
    this.#address = address;
  }

  async start(_: unknown, listeners: PushListeners) {
    this.#listeners = listeners;
  }

  async token() {
    const token = localStorage.getItem(TOKEN) ?? crypto.randomUUID();
    localStorage.setItem(TOKEN, token);
    this.#stream ??= this.#open(token);
    return token;
  }

  async deleteToken() {
    localStorage.removeItem(TOKEN);
    this.#stream?.close();
    this.#stream = undefined;
  }

  /** A token stays until it is deleted. */
  onTokenRefresh() {
    return () => {};
  }

  async requestPermission() {
    return (await Notification.requestPermission()) === 'granted';
  }

  /** A window that was opened by a notification is none that a message has reached. */
  async launchMessage() {
    return undefined;
  }
  async launchRoute() {
    return undefined;
  }

  async show({ id, title, body, route, channel }: LocalNotification) {
    const options = { body, tag: String(id), silent: !channel.sound };
    notify(title, options, () => this.#listeners?.onTapShown(route));
  }

  /** The browser shows nothing by itself while the app is open. */
  async setForegroundSound() {}

  #open(token: string): EventSource {
    const stream = new EventSource(`${this.#address}?token=${encodeURIComponent(token)}`);
    stream.onmessage = ({ data }) => this.#received(JSON.parse(data));
    return stream;
  }

  #received(message: PushMessage): void {
    if (document.visibilityState === 'visible') {
      this.#listeners?.onMessage(message);
      return;
    }
    this.#listeners?.onBackgroundMessage(message);
    const { title, body } = message;
    if (title || body) notify(title, { body }, () => this.#listeners?.onTap(message));
  }
}

function notify(title = 'Ravelo', options: NotificationOptions, onTap: () => void): void {
  const notification = new Notification(title, options);
  notification.onclick = () => {
    notification.close();
    window.focus();
    onTap();
  };
}
