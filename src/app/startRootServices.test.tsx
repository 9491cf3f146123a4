import { expect, onTestFinished, test } from 'vitest';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';
import { MemoryPush } from '~/testing/memoryPlatform';
import { type SessionOptions, startSession } from '~/testing/session';
import { startRootServices } from './startRootServices';

test.each<[SessionOptions['as'], string[]]>([
  [undefined, ['/api/auth/me']],
  // The first page is drawn, and what was left unfinished is picked up.
  ['owner', ['/api/auth/me', '/api/auth/me/onboarding-tours', '/api/shifts/me']],
])('a cold start, signed in as %s, asks for nothing twice', async (as, last) => {
  const { world, atRest } = await startApp({ as });
  const asked = () => world.requests.map(({ path }) => path);
  await expect.poll(asked).toEqual(expect.arrayContaining(last));
  await atRest();
  expect(asked()).toEqual([...new Set(asked())]);
});

test('push, shortcuts and tile follow each sign-in and sign-out, and nothing else', async () => {
  onTestFinished(installPlatform({ push: new MemoryPush() }));
  const { container, phone, world, screen, atRest } = await startApp();
  const auth = container.read(authControllerProvider.controller);
  const sent = (path: string) => world.requests.filter((request) => request.path === path).map(({ method }) => method);
  const told = () => sent('/api/device-tokens');

  await auth.login('kemal@aydinoto.example', 'ravelo123');
  phone.resume();
  await expect.poll(() => sent('/api/businesses/current')).toEqual(['GET']);
  await screen.getByRole('button', { name: 'Devam' }).click();
  await expect.poll(told).toEqual(['POST']);
  auth.setBusiness({ ...auth.state.business! });
  await atRest();
  expect([told(), phone.shortcuts.items.length]).toEqual([['POST'], 3]);

  await auth.logout();
  await expect.poll(told).toEqual(['POST', 'DELETE']);
  await expect.poll(() => phone.shortcuts.items).toEqual([]);
  await expect.poll(() => phone.homeTile.shown).toEqual({ rn_signed_in: false });
});

test("a vehicle owner's phone is known to the server until the owner signs out", async () => {
  onTestFinished(installPlatform({ push: new MemoryPush() }));
  const { container, world } = await startApp({ mode: 'customer' });
  const customer = container.read(customerSessionProvider.controller);
  await customer.signIn(
    await container.read(customerAccountRepositoryProvider).login('zeynep@example.com', 'ravelo123'),
  );
  await expect.poll(() => [...world.customerPhones]).toEqual([['phone-1', 1]]);
  await customer.signOut();
  expect(world.customerPhones.size).toBe(0);
});

test('what an earlier run has left on the phone for a member goes with him, whatever he has opened since', async () => {
  const { container, phone } = await startApp({ as: 'owner' });
  phone.secureStore.entries.set('intake_draft.1.1', '{}');
  phone.preferences.entries.set('search.recent.1.1', '["34 ABC 12"]');
  await container.read(authControllerProvider.controller).logout();
  await expect.poll(() => phone.secureStore.entries.has('intake_draft.1.1')).toBe(false);
  await expect.poll(() => phone.preferences.entries.has('search.recent.1.1')).toBe(false);
});

test('a session that was found before anybody listened counts as well', async () => {
  const { container, phone } = startSession({ as: 'owner' });
  await expect.poll(() => container.read(authControllerProvider).user).toBeDefined();
  onTestFinished(startRootServices(container));
  await expect.poll(() => phone.shortcuts.items.length).toBe(3);
});
