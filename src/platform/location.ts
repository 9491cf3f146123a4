import { TimeoutError } from '~/core/utils/errors';

/** `denied`: the user may still be asked. `deniedForever`: only the phone's settings can change it. */
export type LocationPermission = 'granted' | 'denied' | 'deniedForever';

export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

export interface PositionOptions {
  readonly accuracy: 'low' | 'medium' | 'high';
  readonly timeLimitMs: number;
}

export interface LocationService {
  /** Whether the phone looks for its position at all. */
  isEnabled(): Promise<boolean>;
  permission(): Promise<LocationPermission>;
  /** Lets the phone ask its user. */
  requestPermission(): Promise<LocationPermission>;
  /** Where the phone is now. Fails when it can't tell in time. */
  current(options: PositionOptions): Promise<Position>;
}

const locate = (options: globalThis.PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, options),
  );

const PERMISSIONS = { granted: 'granted', prompt: 'denied', denied: 'deniedForever' } as const;

export const browserLocation: LocationService = {
  isEnabled: async () => 'geolocation' in navigator,

  async permission() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return PERMISSIONS[state];
  },

  /** Browsers ask when they are asked for a position; the answer itself is not needed yet. */
  async requestPermission() {
    await locate({ timeout: 1, maximumAge: Number.POSITIVE_INFINITY }).catch(() => {});
    return browserLocation.permission();
  },

  async current({ accuracy, timeLimitMs }) {
    try {
      const { coords } = await locate({ enableHighAccuracy: accuracy === 'high', timeout: timeLimitMs });
      return { latitude: coords.latitude, longitude: coords.longitude };
    } catch (cause) {
      const isLate = cause instanceof GeolocationPositionError && cause.code === cause.TIMEOUT;
      throw isLate ? new TimeoutError('No position in time', { cause }) : new Error('No position', { cause });
    }
  },
};
