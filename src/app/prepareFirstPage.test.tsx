/*
 * Checks where the router stands once `prepareFirstPage` has returned. Both tests set the routes
 * before the call and read the current path after it.
 */
import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { prepareFirstPage } from './prepareFirstPage';
import { routerProvider } from './router/routerProvider';
import { routes } from './router/routes';
import { routesProvider } from './router/routesProvider';

// No request is ever answered here, so '/login' and '/m' have to be reached from what the phone
// has stored.
test.each([
  ['nobody, at the workshop', { ravelo_app_mode: 'business' }, '/login'],
  ['nobody, on a new phone', {}, '/m'],
  ['a member, whom the server has to know', { ravelo_member: '1@1' }, '/splash'],
])('the first page that is drawn for %s', async (_, stored, path) => {
  const { container, phone, network } = startSession();
  for (const [key, value] of Object.entries(stored)) phone.preferences.entries.set(key, value);
  network.intercept = () => new Promise(() => {});
  container.read(routesProvider.controller).state = routes;
  await prepareFirstPage(container);
  expect(container.read(routerProvider).current?.path).toBe(path);
});

// With a read that never settles, the 500 ms limit is what ends the wait, and the splash is drawn.
test('a phone that never tells who was here last holds up no page', async () => {
  const { container, phone } = startSession();
  phone.preferences.text = () => new Promise(() => {});
  container.read(routesProvider.controller).state = routes;
  await prepareFirstPage(container);
  expect(container.read(routerProvider).current?.path).toBe('/splash');
});
