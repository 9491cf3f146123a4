import { TimeoutError } from '~/core/utils/errors';
import { platform } from './basics';
import type { Fix, LocationService } from './location';
import { SpacedPositions } from './SpacedPositions';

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

/** Up to iOS 18, iPhones call the question open even after a yes. Only a request tells, also after a restart. */
const ALLOWED = 'ravelo_location_allowed';

const askedState = async () => (await navigator.permissions.query({ name: 'geolocation' })).state;

export const browserLocation: LocationService = {
  isEnabled: async () => 'geolocation' in navigator,

  async permission() {
    const state = await askedState();
    const isAnswered = state === 'prompt' && (await platform.preferences.flag(ALLOWED));
    return isAnswered ? browserLocation.requestPermission() : PERMISSIONS[state];
  },

  /** Browsers ask when they are asked for a position; the answer itself is not needed yet. */
  async requestPermission() {
    const isAllowed = await locate(KNOWN).then(
      () => true,
      (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
    );
    const state = await askedState();
    if (state !== 'prompt') return PERMISSIONS[state];
    await platform.preferences.set(ALLOWED, isAllowed);
    return isAllowed ? 'granted' : 'denied';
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
