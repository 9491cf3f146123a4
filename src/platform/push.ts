export interface PushMessage {
  readonly id?: string;
  readonly title?: string;
  readonly body?: string;
  /** What the server sent along for the app, such as the "route" that a tap opens. */
  readonly data: Readonly<Record<string, unknown>>;
}

/** A kind of notification, as the phone's own settings name it. */
export interface PushChannel {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly sound: boolean;
}

/** What the app itself has the phone show. */
export interface LocalNotification {
  /** Of at most 31 bits; a second one takes the place of the first. */
  readonly id: number;
  readonly title?: string;
  readonly body?: string;
  /** What a tap on it opens. */
  readonly route: string;
  readonly channel: PushChannel;
}

export interface PushListeners {
  /** A message has come while the app is open. The phone shows the others by itself. */
  readonly onMessage: (message: PushMessage) => void;
  /** One has come while it is not; nothing of the app may be needed for it. */
  readonly onBackgroundMessage: (message: PushMessage) => void;
  /** A message that the phone showed was tapped. */
  readonly onTap: (message: PushMessage) => void;
  /** Somebody has tapped a message that the app had shown. */
  readonly onTapShown: (route: string) => void;
}

/** Where the server has to send messages for this phone. */
export interface PushTokenSource {
  token(): Promise<string | undefined>;
  /** Nothing reaches the phone by the former token any more; asking for one gives another. */
  deleteToken(): Promise<void>;
  requestPermission(): Promise<boolean>;
  /** Calls back with each token that takes the place of another; the returned function ends that. */
  onTokenRefresh(listener: (token: string) => void): () => void;
}

/** The phone's messaging service. */
export interface PushMessaging extends PushTokenSource {
  start(channels: readonly PushChannel[], listeners: PushListeners): Promise<void>;
  /** The message whose tap launched the app. */
  launchMessage(): Promise<PushMessage | undefined>;
  /** What a notification of the app's own was to open whose tap launched the app. */
  launchRoute(): Promise<string | undefined>;
  show(notification: LocalNotification): Promise<void>;
  /** Whether what comes while the app is open makes a sound where the phone itself shows it. */
  setForegroundSound(enabled: boolean): Promise<void>;
}
