/*
 * Checks what a start of the app asks of the server, and how the services outside the screens
 * follow the business and the customer session. Some tests start the whole app; others build just
 * a session and call startRootServices themselves, so that storage, tokens or a sign-in can be
 * arranged before the services begin to listen. Much of the work under test is started without
 * being awaited, so its results are polled for, and a plain expect stands where the result must
 * already be there. Whatever a test installs or starts by hand is handed to onTestFinished to be
 * undone.
 */
import { expect, onTestFinished, test } from 'vitest';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { IntakeDraft } from '~/features/quick_intake/IntakeDraft';
import { intakeDraftStoreProvider } from '~/features/quick_intake/IntakeDraftStore';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';
import { MemoryPush } from '~/testing/memoryPlatform';
import { type SessionOptions, startSession } from '~/testing/session';
import { startRootServices } from './startRootServices';

// The second column names requests that must have been made before the count means anything.
// Others may come as well, since arrayContaining does not mind extras.
test.each<[SessionOptions['as'], string[]]>([
  [undefined, ['/api/auth/me']],
  // The first page is drawn, and what was left unfinished is picked up.
  ['owner', ['/api/auth/me', '/api/auth/me/onboarding-tours', '/api/shifts/me']],
])('a cold start, signed in as %s, asks for nothing twice', async (as, last) => {
  const { world, atRest } = await startApp({ as });
  const asked = () => world.requests.map(({ path }) => path);
  await expect.poll(asked).toEqual(expect.arrayContaining(last));
  await atRest();
  // A Set keeps the first of equal paths in their order, so the two lists differ as soon as one
  // path was asked for twice: two requests for /api/auth/me would stand against one.
  expect(asked()).toEqual([...new Set(asked())]);
});

test('the app is back in touch with a server that answers other origins below its API only', async () => {
  const { network } = await startApp();
  network.intercept = ({ url }) => {
    // A fetch that the browser refuses for its origin rejects with a TypeError and has no status.
    // The probe of installProbe then turns to a path of the API, which is let through here.
    if (url.endsWith('/up')) throw new TypeError('Failed to fetch');
    return undefined;
  };
  // Set by hand, so that the false at the end can only come from the check.
  NetworkStatus.offline.state = true;
  await NetworkStatus.check();
  expect(NetworkStatus.offline.state).toBe(false);
});

test('push, shortcuts and tile follow each sign-in and sign-out, and nothing else', async () => {
  onTestFinished(installPlatform({ push: new MemoryPush() }));
  const { container, phone, world, screen, atRest } = await startApp();
  const auth = container.read(authControllerProvider.controller);
  // The methods sent to one path, in order: a phone made known and then withdrawn reads POST,
  // DELETE.
  const sent = (path: string) => world.requests.filter((request) => request.path === path).map(({ method }) => method);
  const told = () => sent('/api/device-tokens');

  await auth.login('kemal@aydinoto.example', 'ravelo123');
  // Counted before the resume, as the sign-in may have asked for the account already. One more
  // request shows that coming back to the app refreshes the session, which must not pass for a new
  // sign-in.
  const asked = sent('/api/auth/me').length;
  phone.resume();
  await expect.poll(() => sent('/api/auth/me')).toHaveLength(asked + 1);
  await screen.getByRole('button', { name: 'Devam' }).click();
  await expect.poll(told).toEqual(['POST']);
  // A new object with the same content changes the auth state but not whether somebody is signed
  // in. The root services select just that, so there must be no second POST. It is checked at
  // rest, because polling would be content before a late request arrives.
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
  // Not polled: signing out has to wait until the phone is withdrawn, so it must be gone once
  // signOut resolves.
  expect(world.customerPhones.size).toBe(0);
});

/** The owner's phone, with whoever `customer` is on the other side, and a messaging service. */
function startPhone(options: SessionOptions) {
  // The options come after the default, so a test may sign in as somebody else.
  const session = startSession({ as: 'owner', ...options });
  const push = new MemoryPush();
  onTestFinished(installPlatform({ push }));
  session.phone.preferences.entries.set('push_permission_choice', 'yes');
  // Starting is left to the test, which can first change what the phone and the server hold. The
  // function that startRootServices returns stops the services when the test ends.
  return { ...session, push, start: () => onTestFinished(startRootServices(session.container)) };
}

test('a vehicle owner who signs out without a line gets no more messages, and the server hears of it later', async () => {
  const { container, network, client, push, world, start } = startPhone({ customer: 1 });
  start();
  const phones = () => [[...world.staffPhones], [...world.customerPhones]];
  // Both sessions have to be registered under the same phone before the line is cut; otherwise
  // there would be nothing to withdraw.
  await expect.poll(phones).toEqual([[['phone-1', 1]], [['phone-1', 1]]]);
  network.down = true;
  await container.read(customerSessionProvider.controller).signOut();
  // With no line the server cannot be told, so the phone takes a new token instead: what is still
  // sent to phone-1 no longer reaches it. The server keeps the customer's session for now, as the
  // next line shows.
  expect(await push.token()).toBe('phone-2');
  expect(world.customerTokens.size).toBe(1);
  network.down = false;
  // The answer itself does not matter. A request after the line is back lets the app notice it,
  // and going from offline to online is what sends the owed farewells and registers the phone
  // again.
  await client.dio.get('/up').catch(() => {});
  await expect.poll(() => world.customerTokens.size).toBe(0);
  // Whoever is still signed in on the same phone goes on getting theirs.
  await expect.poll(() => [world.staffPhones.get('phone-2'), world.customerPhones.size]).toEqual([1, 0]);
});

test('a session that was ended while the app was closed leaves no phone at the server, and nothing on the home screen', async () => {
  const { phone, push, world, start } = startPhone({});
  phone.homeTile.shown = { rn_signed_in: true };
  world.staffPhones.set('phone-1', 1);
  // Without tokens the stored session is refused. The services never see anybody signed in, so
  // their session listener finds no change from false to false and does nothing; the clean-up has
  // to come from onSessionEnd.
  world.tokens.clear();
  start();
  await expect.poll(() => world.staffPhones.size).toBe(0);
  await expect.poll(() => push.token()).toBe('phone-2');
  expect(phone.homeTile.shown).toEqual({ rn_signed_in: false });
});

test('what an earlier run has left on the phone for a member goes with him, whatever he has opened since', async () => {
  const { container, phone } = await startApp({ as: 'owner' });
  // Written straight into storage, past the stores, as if by an earlier run. The test opens
  // neither drafts nor searches, so the entries go only if startRootServices has already created
  // the stores that clear them.
  phone.secureStore.entries.set('intake_draft.1.1', '{}');
  phone.preferences.entries.set('search.recent.1.1', '["34 ABC 12"]');
  await container.read(authControllerProvider.controller).logout();
  await expect.poll(() => phone.secureStore.entries.has('intake_draft.1.1')).toBe(false);
  await expect.poll(() => phone.preferences.entries.has('search.recent.1.1')).toBe(false);
});

test('somebody who signs in before all is there finds nothing of the member before, and keeps what is theirs', async () => {
  const { container, phone, world } = startSession({ as: 'manager' });
  phone.preferences.entries.set('search.recent.1.2', '["34 ABC 12"]');
  // Ends the manager's session, and the next member signs in before the services start. The stores
  // therefore come too late to hear of the change and still have to clear what belongs to the
  // member before.
  world.tokens.clear();
  const auth = container.read(authControllerProvider.controller);
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  onTestFinished(startRootServices(container));
  await expect.poll(() => phone.preferences.entries.has('search.recent.1.2')).toBe(false);
  // Saved after the old entry is seen to be gone; the clean-up must not take the new member's
  // draft along.
  const draft = { ...IntakeDraft.start('1', '1'), plate: '34 ABC 12' };
  await container.read(intakeDraftStoreProvider).save(draft);
  expect(await container.read(intakeDraftStoreProvider).load('1', '1')).toHaveLength(1);
});

test('a session that was found before anybody listened counts as well', async () => {
  const { container, phone } = startSession({ as: 'owner' });
  // Waits until the session is there, so that the services begin to listen after the change.
  // Without a first call for the present state they would hear of no sign-in, and the shortcuts
  // would stay empty.
  await expect.poll(() => container.read(authControllerProvider).user).toBeDefined();
  onTestFinished(startRootServices(container));
  await expect.poll(() => phone.shortcuts.items.length).toBe(3);
});
