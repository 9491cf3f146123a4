/** `denied`: the user may still be asked. `deniedForever`: only the phone's settings can change it. */
export type LocationPermission = 'granted' | 'denied' | 'deniedForever';

export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

/** A position as the phone has measured it. */
export interface Fix extends Position {
  /** In metres. */
  readonly accuracy: number;
}

type Accuracy = 'low' | 'medium' | 'high';

interface PositionOptions {
  readonly accuracy: Accuracy;
  readonly timeLimitMs: number;
}

export interface FollowOptions {
  readonly accuracy: Accuracy;
  /** A position is no news unless it lies so many metres from the last one that was of use. */
  readonly distanceMetres: number;
  readonly intervalMs: number;
  /** Nobody is followed without seeing it, and the phone goes on with the app in the background. */
  readonly notification: {
    readonly title: string;
    readonly text: string;
    readonly channelName: string;
    readonly icon: { readonly name: string; readonly type: string };
    /** It can't be swiped away. */
    readonly ongoing: boolean;
    readonly wakeLock: boolean;
    readonly wifiLock: boolean;
  };
}

export interface PositionListeners {
  /** Whether it was of use. Otherwise it stays news, and comes again after the interval. */
  readonly onPosition: (position: Fix) => Promise<boolean>;
  /** The phone can't go on. */
  readonly onError: (error: unknown) => void;
}

export interface LocationService {
  /** Whether the phone looks for its position at all. */
  isEnabled(): Promise<boolean>;
  permission(): Promise<LocationPermission>;
  /** Lets the phone ask its user. */
  requestPermission(): Promise<LocationPermission>;
  /** Where the phone is now. Fails when it can't tell in time. */
  current(options: PositionOptions): Promise<Fix>;
  /** Where it was when somebody last asked, if it remembers. */
  lastKnown(): Promise<Fix | undefined>;
  /** Tells where the phone goes, until the returned function is called. */
  follow(options: FollowOptions, listeners: PositionListeners): () => void | Promise<void>;
}
