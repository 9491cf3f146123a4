export interface PushMessage {
  readonly title?: string;
  readonly body?: string;
  /** What the server sent along for the app, such as the "route" that a tap opens. */
  readonly data: Readonly<Record<string, unknown>>;
}

export interface PushListeners {
  /** A message has come while the app is open. The phone shows the others by itself. */
  readonly onMessage: (message: PushMessage) => void;
  /** A notification was tapped. */
  readonly onTap: (message: PushMessage) => void;
}

/** The phone's messaging service. Browsers have none that works without a service of its own behind it. */
export interface PushMessaging {
  start(listeners: PushListeners): Promise<void>;
  /** The message whose tap launched the app. */
  launchMessage(): Promise<PushMessage | undefined>;
  requestPermission(): Promise<boolean>;
  /** Where the server has to send messages for this phone. */
  token(): Promise<string | undefined>;
  show(message: PushMessage, options: { sound: boolean }): Promise<void>;
}
