import { expect, onTestFinished, test, vi } from 'vitest';

const DENIED = { code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError;
const TIMEOUT = { code: 3, PERMISSION_DENIED: 1 } as GeolocationPositionError;

test('a phone that always calls the question open is believed by what it does, also after a restart', async () => {
  onTestFinished(() => {
    vi.restoreAllMocks();
    localStorage.removeItem('ravelo_location_allowed');
  });
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'prompt' } as PermissionStatus);
  const request = vi.spyOn(navigator.geolocation, 'getCurrentPosition');
  const answer = (error: GeolocationPositionError) => request.mockImplementation((_, onError) => onError?.(error));
  const start = async () => {
    vi.resetModules();
    return (await import('./browserLocation')).browserLocation;
  };

  let location = await start();
  expect(await location.permission()).toBe('denied');
  expect(request).not.toHaveBeenCalled();
  answer(TIMEOUT);
  expect(await location.requestPermission()).toBe('granted');
  location = await start();
  expect(await location.permission()).toBe('granted');

  // Taken back in the phone's settings.
  answer(DENIED);
  expect(await location.permission()).toBe('denied');
  request.mockClear();
  expect(await location.permission()).toBe('denied');
  expect(request).not.toHaveBeenCalled();
});
