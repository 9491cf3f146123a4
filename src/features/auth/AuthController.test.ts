import { expect, onTestFinished, test, vi } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { liveChatTokenProvider } from '~/features/support/liveChatTokenProvider';
import { type SessionOptions, startSession } from '~/testing/session';
import type { World } from '../../../backend/world';
import type { AuthController } from './AuthController';
import { authControllerProvider } from './authControllerProvider';

const newcomer = { fullName: 'Ali Çelik', phone: '0531 222 33 44', password: 'sifre12' };

/** The app after its start, with the session of the last run. */
async function start(options?: SessionOptions) {
  const session = startSession(options);
  const auth = session.container.read(authControllerProvider.controller);
  await vi.waitFor(() => expect(auth.state.initializing).toBe(false));
  const sent = (path: string) => session.world.requests.filter((request) => request.path === `/api${path}`);
  return { ...session, auth, sent };
}

/** Holds back the answers to one address. */
function hold({ network, backend }: ReturnType<typeof startSession>, path: string) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  network.intercept = async (request) => {
    const answer = await backend.fetch(request);
    if (request.url.endsWith(path)) await released;
    return answer;
  };
  return release;
}

test('the start finds the session of the last run, with the rights in this workshop', async () => {
  const { auth } = await start({ as: 'employee' });
  const { user, business } = auth.state;
  expect([user?.fullName, user?.role, user?.roleLabel, business?.name]).toEqual([
    'Emre Yıldız',
    'employee',
    'Çalışan',
    'Aydın Oto Servis',
  ]);
  expect([RolePermissions.canUpdateOrderStatus(user?.access), RolePermissions.seesAmounts(user?.access)]).toEqual([
    true,
    false,
  ]);
});

test('a start that takes too long ends signed out, and what comes later changes nothing', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const session = startSession({ as: 'owner' });
  const release = hold(session, '/auth/me');
  const auth = session.container.read(authControllerProvider.controller);
  await vi.advanceTimersByTimeAsync(7_900);
  expect(auth.state.initializing).toBe(true);
  await vi.advanceTimersByTimeAsync(200);
  release();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(auth.state).toEqual({ initializing: false });
});

test('the name goes out as typed, and a failed sign-in leaves its reason until the next one works', async () => {
  const { auth, sent, phone } = await start();
  const { read } = phone.secureStore;
  phone.secureStore.read = () => Promise.reject(new Error('locked'));
  expect(await auth.login(' kemal@aydinoto.example', 'yanlış')).toBe(false);
  expect(auth.state).toEqual({ initializing: false, error: 'Bilgiler eşleşmiyor. Kontrol edip tekrar deneyin.' });
  phone.secureStore.read = read;
  expect(await auth.login('0532 111 22 33', 'ravelo123')).toBe(true);
  expect([auth.state.user?.fullName, auth.state.error]).toEqual(['Kemal Aydın', undefined]);
  const device_id = phone.secureStore.entries.get('ravelo_device_id');
  expect(sent('/auth/login').map(({ body }) => body)).toEqual([
    { email: ' kemal@aydinoto.example', password: 'yanlış', device_name: 'mobile' },
    { phone: '0532 111 22 33', password: 'ravelo123', device_name: 'mobile', device_id },
  ]);
});

test('an account without a workshop cannot sign in', async () => {
  const { auth, world } = await start();
  world.memberships = [];
  expect(await auth.login('kemal@aydinoto.example', 'ravelo123')).toBe(false);
  expect(auth.state.error).toBe('Aktif bir işletme üyeliği bulunamadı.');
});

test('a ticket from the customer side signs in once', async () => {
  const { auth, world } = await start();
  world.appTickets.set('t-1', 2);
  expect([await auth.loginWithAppTicket('t-1'), auth.state.user?.fullName]).toEqual([true, 'Mustafa Demir']);
  expect(await auth.loginWithAppTicket('t-1')).toBe(false);
});

test('after a mistyped invite code the same person joins with the account that is already open', async () => {
  const { auth, sent } = await start();
  expect(await auth.joinAsStaff({ ...newcomer, inviteCode: 'IC-XXXXXX' })).toBe(false);
  expect(auth.state).toEqual({ initializing: false, error: 'Davet kodu geçersiz ya da süresi dolmuş.' });
  expect(await auth.joinAsStaff({ ...newcomer, inviteCode: 'İC-A3K7M2' })).toBe(true);
  expect([auth.state.user?.fullName, auth.state.user?.role]).toEqual(['Ali Çelik', 'employee']);
  expect([sent('/auth/register').length, sent('/memberships/join').length]).toEqual([1, 2]);
  expect(sent('/auth/register')[0]?.body).toMatchObject({ full_name: 'Ali Çelik', email: null });
});

test.each([
  ['another phone number', { phone: '0531 999 88 77' }, false],
  ['another password', { password: 'baska123' }, false],
  ['a token that the server has dropped', {}, true],
])('%s needs an account of its own', async (_, changes, dropped) => {
  const { auth, sent, client } = await start();
  await auth.joinAsStaff({ ...newcomer, inviteCode: 'IC-XXXXXX' });
  if (dropped) await client.setToken(undefined);
  await auth.joinAsStaff({ ...newcomer, ...changes, inviteCode: 'IC-A3K7M2' });
  expect(sent('/auth/register')).toHaveLength(2);
});

test('who has joined is signed in even when the session cannot be read back', async () => {
  const { auth, network } = await start();
  network.intercept = ({ url }) => (url.endsWith('/auth/me') ? Response.json({}, { status: 500 }) : undefined);
  expect(await auth.joinAsStaff({ ...newcomer, inviteCode: 'IC-A3K7M2' })).toBe(true);
  expect([auth.state.user?.role, auth.state.business?.name]).toEqual(['employee', 'Aydın Oto Servis']);
});

test.each<[string, (auth: AuthController, world: World) => unknown, string?]>([
  ['signing out', (auth) => auth.logout()],
  ['deleting the account', (auth) => auth.deleteAccount('ravelo123')],
  [
    'a session that the server has ended',
    (auth, world) => {
      world.tokens.clear();
      return auth.refreshBusiness();
    },
    'Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.',
  ],
])('%s leaves nothing of one person to the next', async (_, end, error) => {
  const { auth, container, phone, world } = await start({ as: 'manager' });
  phone.secureStore.entries.set('intake_draft.1.2', '{}').set('intake_draft.1.3', '{}').set('other', '');
  phone.preferences.entries.set('search.recent.1.2', '["34 ABC 12"]').set('other', '');
  container.read(liveChatTokenProvider.controller).state = 'chat';
  await end(auth, world);
  expect([auth.state, container.read(liveChatTokenProvider)]).toEqual([{ initializing: false, error }, undefined]);
  await vi.waitFor(() => {
    const keys = [...phone.secureStore.entries.keys(), ...phone.preferences.entries.keys()];
    expect(keys.filter((key) => /^(intake|search|other)/.test(key))).toEqual(['other', 'other']);
  });
});

test('the sign-in page opens only after the server has heard of the sign-out', async () => {
  const session = await start({ as: 'owner' });
  const release = hold(session, '/auth/logout');
  const done = session.auth.logout();
  await vi.waitFor(() => expect(session.sent('/auth/logout')).toHaveLength(1));
  expect(session.auth.state.user).toBeDefined();
  release();
  await done;
  expect([session.auth.state, session.world.tokens.size]).toEqual([{ initializing: false }, 0]);
});

test('a wrong password deletes no account and ends no session', async () => {
  const { auth, world } = await start({ as: 'manager' });
  await expect(auth.deleteAccount('yanlış')).rejects.toMatchObject({ status: 422 });
  expect([auth.state.user?.fullName, world.users.length]).toEqual(['Mustafa Demir', 4]);
  expect(await auth.deleteAccount('ravelo123')).toBe('Hesabınız silindi.');
  expect(world.users).toHaveLength(3);
});

test('an expiry that concerns nobody says nothing', async () => {
  const { auth } = await start();
  auth.sessionExpired();
  expect(auth.state.error).toBeUndefined();
});

test('the workshop is read anew at most once a minute, even after a failure', async () => {
  const { auth, network, sent, world } = await start({ as: 'owner' });
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  world.businesses[0]!.name = 'Aydın Oto';
  network.down = true;
  await auth.refreshBusiness();
  network.down = false;
  now = now.add({ seconds: 59 });
  await auth.refreshBusiness();
  expect([auth.state.business?.name, sent('/businesses/current').length]).toEqual(['Aydın Oto Servis', 0]);
  now = now.add({ seconds: 1 });
  await auth.refreshBusiness();
  expect([auth.state.business?.name, auth.state.user?.fullName]).toEqual(['Aydın Oto', 'Kemal Aydın']);
});

test('a workshop that is read too late does not come back after signing out', async () => {
  const session = await start({ as: 'owner' });
  const release = hold(session, '/businesses/current');
  const refreshed = session.auth.refreshBusiness();
  await session.auth.logout();
  release();
  await refreshed;
  expect(session.auth.state).toEqual({ initializing: false });
});
