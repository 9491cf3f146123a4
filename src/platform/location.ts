import { TimeoutError } from '~/core/utils/errors';
import { SpacedPositions } from './SpacedPositions';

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

export interface PositionOptions {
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

const locate = (options: globalThis.PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, options),
  );

const fixOf = ({ coords: { latitude, longitude, accuracy } }: GeolocationPosition): Fix => ({
  latitude,
  longitude,
  accuracy,
});

/** Without looking anew. */
const KNOWN = { timeout: 1, maximumAge: Number.POSITIVE_INFINITY };

const PERMISSIONS = { granted: 'granted', prompt: 'denied', denied: 'deniedForever' } as const;

export const browserLocation: LocationService = {
  isEnabled: async () => 'geolocation' in navigator,

  async permission() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return PERMISSIONS[state];
  },

  /** Browsers ask when they are asked for a position; the answer itself is not needed yet. */
  async requestPermission() {
    await locate(KNOWN).catch(() => {});
    return browserLocation.permission();
  },

  async current({ accuracy, timeLimitMs }) {
    try {
      return fixOf(await locate({ enableHighAccuracy: accuracy === 'high', timeout: timeLimitMs }));
    } catch (cause) {
      const isLate = cause instanceof GeolocationPositionError && cause.code === cause.TIMEOUT;
      throw isLate ? new TimeoutError('No position in time', { cause }) : new Error('No position', { cause });
    }
  },

  lastKnown: () => locate(KNOWN).then(fixOf, () => undefined),

  /** A page can't go on in the background, and the browser itself shows that it is followed. */
  follow({ accuracy, ...spacing }, { onPosition, onError }) {
    const spaced = new SpacedPositions(spacing, onPosition);
    const watch = navigator.geolocation.watchPosition((position) => spaced.add(fixOf(position)), onError, {
      enableHighAccuracy: accuracy === 'high',
    });
    return () => {
      navigator.geolocation.clearWatch(watch);
      spaced.end();
    };
  },
};
