/*
 * Checks both ways to a province: the one kept in the preferences and the one found from the
 * phone's position. No screen is started; the tests work on a container with a test phone and a
 * test world.
 */
import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { customerCityProvider, customerPositionProvider } from './CustomerCityController';
import { cityFromDevice } from './cityFromDevice';

test('a province is remembered, one that is none is not', async () => {
  const { container, phone } = startSession();
  const key = 'ravelo_customer_city';
  // Written with a plain I, this is not in the list of provinces, so the stored text must be
  // ignored.
  phone.preferences.entries.set(key, 'Istanbul');
  const city = container.read(customerCityProvider.controller);
  // The controller starts reading in its constructor and nobody can await that. Without this line
  // the state would be undefined merely because nothing had been read yet.
  await settled();
  expect(city.state).toBeUndefined();
  await city.set('İzmir');
  expect(phone.preferences.entries.get(key)).toBe('İzmir');
  await city.set(undefined);
  expect(phone.preferences.entries.has(key)).toBe(false);

  // A new session is needed, as a controller reads the preferences once, and a choice made through
  // `set` keeps a stored value from replacing it.
  const next = startSession();
  next.phone.preferences.entries.set(key, 'Bursa');
  const controller = next.container.read(customerCityProvider.controller);
  await expect.poll(() => controller.state).toBe('Bursa');
});

test('the phone tells the province, or why it can’t', async () => {
  const { container, phone, world } = startSession();
  Object.assign(phone.location, { enabled: false });
  await expect(cityFromDevice(container)).rejects.toThrow('Telefonun konumu kapalı. İli listeden seçebilirsin.');
  expect(container.read(customerPositionProvider)).toBeUndefined();
  Object.assign(phone.location, { enabled: true, position: { latitude: 40.1885, longitude: 29.061, accuracy: 900 } });
  expect(await cityFromDevice(container)).toBe('Bursa');
  // The position goes out with two decimals: 40.1885 becomes 40.19 and 29.061 becomes 29.06.
  expect(world.requests.at(-1)?.path).toBe('/api/public/geocode/reverse?lat=40.19&lng=29.06');
});
