import { expect, onTestFinished, test } from 'vitest';
import { Container } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { Repetition } from '~/core/network/repeatLost';
import { AppClock } from '~/core/utils/AppClock';
import { edits } from '~/data/api/acts';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { keptWorkProvider } from '~/features/kept/KeptWork';
import { IntakeDraft } from '~/features/quick_intake/IntakeDraft';
import { intakeDraftStoreProvider } from '~/features/quick_intake/IntakeDraftStore';
import { recentlyOpenedOrderIdProvider } from '~/features/quick_intake/recentlyOpenedOrderIdProvider';
import { recentSearchesProvider } from '~/features/search/RecentSearches';
import { liveChatTokenProvider } from '~/features/support/liveChatTokenProvider';
import { SimulatedTime } from '~/testing/SimulatedTime';
import { type SessionOptions, startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import type { AuthState } from './AuthState';
import { authControllerProvider, memberProvider } from './authControllerProvider';
import { deleteAccount } from './deleteAccount';
import { joinAsStaff } from './joinAsStaff';
import { loginWithAppTicket } from './loginWithAppTicket';

const newcomer = { fullName: 'Ali Çelik', phone: '0531 222 33 44', password: 'sifre12' };

/** The app after its start, with the session of the last run. */
async function start(options?: SessionOptions) {
  const session = startSession(options);
  const auth = session.container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state.initializing).toBe(false);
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

const TOO_LATE = 'Sunucu zamanında yanıt vermedi. Bağlantınızı kontrol edip tekrar deneyin.';
const UNEXPECTED = 'Sunucudan beklenmeyen bir yanıt geldi. Tekrar deneyin; sürerse uygulamayı güncelleyin.';
const MAINTENANCE = 'Bakım çalışması var. 10 dakika sonra açılıyoruz.';

type Answer = (reply: () => Response | Promise<Response>) => Response | Promise<Response>;

test.each<[string, Answer, string]>([
  ['too late', (reply) => new Promise((resolve) => setTimeout(() => resolve(reply()), 10_000)), TOO_LATE],
  ['that it is being worked on', () => Response.json({ message: MAINTENANCE }, { status: 503 }), MAINTENANCE],
  ['with a page', () => new Response('<html></html>'), UNEXPECTED],
  ['with nothing', () => new Response(), UNEXPECTED],
  ['with an empty record', () => Response.json({ data: {} }), UNEXPECTED],
  ['that there is no such address', () => Response.json({}, { status: 404 }), UNEXPECTED],
  [
    'with a refusal',
    () => Response.json({}, { status: 403 }),
    'Bu işlem için yetkiniz yok. İşletme sahibinize danışın.',
  ],
])(
  'a start to which the server answers %s says so, and finds the session once it can tell',
  async (_, answer, error) => {
    const time = new SimulatedTime('2025-03-14T09:00:00Z');
    onTestFinished(time.install());
    const { network, container, backend } = startSession({ as: 'owner' });
    network.intercept = (request) => answer(() => backend.fetch(request));
    const auth = container.read(authControllerProvider.controller);
    await time.passUntil(() => !auth.state.initializing);
    expect(auth.state).toEqual({ initializing: false, error });
    network.intercept = undefined;
    await time.passUntil(() => auth.state.user !== undefined);
    expect([auth.state.user?.fullName, auth.state.error]).toEqual(['Kemal Aydın', undefined]);
  },
);

test('where nobody was signed in, the start does not wait for a server that is slow to say so', async () => {
  const session = startSession();
  session.network.intercept = () => new Promise(() => {});
  const auth = session.container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state).toEqual({ initializing: false });
});

test('a phone that takes its time to find the session signs its member in all the same', async () => {
  const time = new SimulatedTime('2025-03-14T09:00:00Z');
  onTestFinished(time.install());
  const { phone, container } = startSession({ as: 'owner' });
  const { read } = phone.secureStore;
  phone.secureStore.read = async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    return read.call(phone.secureStore, key);
  };
  const auth = container.read(authControllerProvider.controller);
  await time.passUntil(() => !auth.state.initializing);
  expect(auth.state.user).toBeUndefined();
  await time.passUntil(() => auth.state.user !== undefined);
  expect(auth.state.user?.fullName).toBe('Kemal Aydın');
});

test('a start without a connection finds the session once there is one, but not in the place of who signs in', async () => {
  const session = startSession({ as: 'owner' });
  const { network, client, container } = session;
  const ask = () => client.dio.get('/up').catch(() => {});
  network.down = true;
  const auth = container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state).toEqual({ initializing: false });
  await auth.login('emre@aydinoto.example', 'ravelo123');
  network.down = false;
  expect(await auth.login('emre@aydinoto.example', 'yanlış')).toBe(false);
  expect(auth.state.user).toBeUndefined();

  network.down = true;
  await ask();
  network.down = false;
  await ask();
  await expect.poll(() => auth.state.user?.fullName).toBe('Kemal Aydın');
});

test('a session of the last run that is found late does not take the place of who has signed in since', async () => {
  const session = startSession({ as: 'owner' });
  const release = hold(session, '/auth/me');
  const auth = session.container.read(authControllerProvider.controller);
  await expect.poll(() => session.world.requests).toHaveLength(1);
  session.network.intercept = undefined;
  await auth.login('emre@aydinoto.example', 'ravelo123');
  release();
  await settled();
  expect(auth.state.user?.fullName).toBe('Emre Yıldız');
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

test('a phone that is too full to keep the session says so', async () => {
  const { auth, phone } = await start();
  phone.fill();
  expect(await auth.login('kemal@aydinoto.example', 'ravelo123')).toBe(false);
  expect(auth.state.error).toBe('Telefonda yer kalmadı. Yer açıp tekrar deneyin.');
});

test('an account without a workshop cannot sign in', async () => {
  const { auth, world } = await start();
  world.memberships = [];
  expect(await auth.login('kemal@aydinoto.example', 'ravelo123')).toBe(false);
  expect(auth.state.error).toBe('Aktif bir işletme üyeliği bulunamadı.');
});

test('a ticket from the customer side signs in once', async () => {
  const { auth, container, world } = await start();
  world.appTickets.set('t-1', 2);
  expect([await loginWithAppTicket(container, 't-1'), auth.state.user?.fullName]).toEqual([true, 'Mustafa Demir']);
  expect(await loginWithAppTicket(container, 't-1')).toBe(false);
});

test.each<[string, (session: Awaited<ReturnType<typeof start>>) => unknown]>([
  ['a mistyped invite code', () => {}],
  ['a restart of the app', ({ client }) => client.loadToken()],
  [
    'a colleague who signed in meanwhile',
    async ({ auth }) => {
      await auth.login('kemal@aydinoto.example', 'ravelo123');
      await auth.logout();
    },
  ],
])('after %s the right one lets the same person in, with one account and all that was corrected', async (_, pause) => {
  const session = await start();
  const { auth, container, world } = session;
  const accounts = world.users.length;
  expect(await joinAsStaff(container, { ...newcomer, fullName: 'Al Çelk', inviteCode: 'IC-XXXXXX' })).toBe(false);
  expect(auth.state).toEqual({ initializing: false, error: 'Davet kodu geçersiz ya da süresi dolmuş.' });
  await pause(session);
  expect(await joinAsStaff(container, { ...newcomer, email: 'ali@usta.example', inviteCode: 'İC-A3K7M2' })).toBe(true);
  expect([auth.state.user?.fullName, auth.state.user?.role]).toEqual(['Ali Çelik', 'employee']);
  expect(world.users.slice(accounts)).toMatchObject([{ full_name: 'Ali Çelik', email: 'ali@usta.example' }]);
});

test('a lost reply to the registration leads to no second account', async () => {
  const { container, network, backend, world } = await start();
  const accounts = world.users.length;
  const lose = () => Promise.reject(new TypeError('Failed to fetch'));
  network.intercept = (request) => (request.url.endsWith('/register') ? backend.fetch(request).then(lose) : undefined);
  expect(await joinAsStaff(container, { ...newcomer, inviteCode: 'IC-A3K7M2' })).toBe(false);
  network.intercept = undefined;
  expect(await joinAsStaff(container, { ...newcomer, inviteCode: 'IC-A3K7M2' })).toBe(true);
  expect(world.users).toHaveLength(accounts + 1);
});

test('who has an account joins with its password only, and keeps the name that colleagues know', async () => {
  const { auth, container, world } = await start();
  const emre = { fullName: 'E. Y.', phone: String(world.users[2]?.phone), inviteCode: 'IC-A3K7M2' };
  expect(await joinAsStaff(container, { ...emre, password: 'yanlış' })).toBe(false);
  expect(auth.state.error).toBe('Bu telefon numarasıyla bir hesap var. Giriş yapmayı deneyin.');
  expect(await joinAsStaff(container, { ...emre, password: 'ravelo123' })).toBe(true);
  expect(auth.state.user?.fullName).toBe('Emre Yıldız');
});

test('who has joined is signed in even when the session cannot be read back', async () => {
  const { auth, container, network } = await start();
  network.intercept = ({ url }) => (url.endsWith('/auth/me') ? Response.json({}, { status: 500 }) : undefined);
  expect(await joinAsStaff(container, { ...newcomer, inviteCode: 'IC-A3K7M2' })).toBe(true);
  expect([auth.state.user?.role, auth.state.business?.name]).toEqual(['employee', 'Aydın Oto Servis']);
});

test.each<[string, (session: Awaited<ReturnType<typeof start>>) => unknown, Partial<AuthState>]>([
  ['signing out', ({ auth }) => auth.logout(), {}],
  ['deleting the account', ({ container }) => deleteAccount(container, 'ravelo123'), {}],
  [
    'a session that the server has ended',
    ({ auth, world }) => {
      world.tokens.clear();
      return auth.refreshBusiness();
    },
    { error: 'Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.', expired: '2@1' },
  ],
])('%s leaves nothing of one person to the next', async (_, end, left) => {
  const session = await start({ as: 'manager' });
  const { auth, container, phone } = session;
  phone.secureStore.entries.set('intake_draft.1.2', '{}').set('intake_draft.1.3', '{}').set('other', '');
  phone.preferences.entries.set('search.recent.1.2', '["34 ABC 12"]').set('other', '');
  for (const store of [intakeDraftStoreProvider, recentSearchesProvider]) container.read<unknown>(store);
  const values = [liveChatTokenProvider, recentlyOpenedOrderIdProvider];
  for (const value of values) container.read(value.controller).state = '7';
  await end(session);
  expect([auth.state, container.read(liveChatTokenProvider)]).toEqual([{ initializing: false, ...left }, undefined]);
  const kept = () => [...phone.secureStore.entries.keys(), ...phone.preferences.entries.keys()];
  const work = () => kept().filter((key) => /^(intake|search|other)/.test(key));
  await expect.poll(work).toEqual(['other', 'other']);
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  expect(values.map((value) => container.read(value))).toEqual([undefined, undefined]);
});

test.each<[string, (session: ReturnType<typeof startSession>) => unknown, number[]]>([
  [
    'a session that was ended while the app was closed leaves the photos of its member, and no drafts',
    ({ world }) => world.tokens.clear(),
    [0, 1],
  ],
  ['a start without a connection leaves everything', ({ network }) => Object.assign(network, { down: true }), [1, 1]],
])('%s', async (_, prepare, left) => {
  const session = startSession({ as: 'manager' });
  const { phone, container } = session;
  const draft = { ...IntakeDraft.start('1', '2'), plate: '34 ABC 12' };
  phone.secureStore.entries.set('intake_draft.1.2', JSON.stringify(IntakeDraft.toJson(draft)));
  phone.keptFiles.files.set('photo-uploads/2@1/a/record', new Blob([JSON.stringify({ keptAt: AppClock.now() })]));
  prepare(session);
  container.read(intakeDraftStoreProvider);
  await expect.poll(() => container.read(authControllerProvider).initializing).toBe(false);
  container.read(keptWorkProvider);
  await settled();
  const drafts = [...phone.secureStore.entries.keys()].filter((key) => key.startsWith('intake_draft'));
  expect([drafts.length, phone.keptFiles.files.size]).toEqual(left);
});

test.each([
  ['somebody else', 'kemal@aydinoto.example', 1, false],
  ['the same member', 'mustafa@aydinoto.example', 2, true],
])(
  'after a start without a connection %s signs in: the session before ends, and others leave nothing',
  async (_, name, id, isLeft) => {
    const { auth, container, phone, network, client, world } = await start();
    await auth.login('mustafa@aydinoto.example', 'ravelo123');
    phone.preferences.entries.set('search.recent.1.2', '["34 ABC 12"]');
    container.dispose();
    client.token = undefined;
    network.down = true;
    const restarted = new Container();
    onTestFinished(() => restarted.dispose());
    const next = restarted.read(authControllerProvider.controller);
    restarted.read(recentSearchesProvider);
    await expect.poll(() => next.state.initializing).toBe(false);
    network.down = false;
    await next.login(name, 'ravelo123');
    await expect.poll(() => [...world.tokens.values()]).toEqual([id]);
    expect(phone.preferences.entries.has('search.recent.1.2')).toBe(isLeft);
  },
);

test('a ticket for somebody else ends the session that is open, with all that belongs to it', async () => {
  const { container, phone, world } = await start({ as: 'owner' });
  phone.secureStore.entries.set('intake_draft.1.1', '{}');
  container.read(intakeDraftStoreProvider);
  const members: unknown[] = [];
  container.listen(memberProvider, (member) => members.push(member));
  world.appTickets.set('t-1', 2);
  await loginWithAppTicket(container, 't-1');
  expect(members).toEqual([undefined, '2@1']);
  await expect.poll(() => phone.secureStore.entries.has('intake_draft.1.1')).toBe(false);
});

test('a member whose session ran out finds his work again, also after a mistyped password', async () => {
  const { auth, container } = await start({ as: 'manager' });
  container.read(recentlyOpenedOrderIdProvider.controller).state = '7';
  auth.sessionExpired();
  await auth.login('mustafa@aydinoto.example', 'yanlış');
  await auth.login('mustafa@aydinoto.example', 'ravelo123');
  expect(container.read(recentlyOpenedOrderIdProvider)).toBe('7');
});

test('a window follows the others: another member takes its place, the same one finds his work again', async () => {
  const session = await start({ as: 'manager' });
  const { auth, container, phone, world } = session;
  const { entries } = phone.secureStore;
  const signInElsewhere = (token: string, id: number) => {
    world.tokens.set(token, id);
    entries.set('ravelo_api_token', token);
    phone.otherWindows.receive({ kind: 'session' });
  };
  container.read(recentlyOpenedOrderIdProvider.controller).state = '7';

  entries.delete('ravelo_api_token');
  phone.otherWindows.receive({ kind: 'session' });
  await expect.poll(() => auth.state.expired).toBe('2@1');
  signInElsewhere('again', 2);
  await expect.poll(() => auth.state.user?.fullName).toBe('Mustafa Demir');
  expect(container.read(recentlyOpenedOrderIdProvider)).toBe('7');

  const release = hold(session, '/auth/me');
  signInElsewhere('other', 1);
  // Nothing of the former member stays in sight, however long the server takes.
  await expect.poll(() => auth.state.user).toBeUndefined();
  release();
  await expect.poll(() => auth.state.user?.fullName).toBe('Kemal Aydın');
  expect(container.read(recentlyOpenedOrderIdProvider)).toBeUndefined();
  expect(phone.otherWindows.told).toEqual([]);
  await auth.logout();
  expect(phone.otherWindows.told).toEqual([{ kind: 'session', left: '1@1' }]);
});

test('the sign-in page opens only after the server has heard of the sign-out, once for two taps', async () => {
  const session = await start({ as: 'owner' });
  const release = hold(session, '/auth/logout');
  const done = Promise.all([session.auth.logout(), session.auth.logout()]);
  await expect.poll(() => session.sent('/auth/logout')).toHaveLength(1);
  expect(session.auth.state.user).toBeDefined();
  release();
  await done;
  expect([session.auth.state, session.world.tokens.size]).toEqual([{ initializing: false }, 0]);
  expect(session.sent('/auth/logout')).toHaveLength(1);
});

test('a wrong password deletes no account and ends no session', async () => {
  const { auth, container, world } = await start({ as: 'manager' });
  await expect(deleteAccount(container, 'yanlış')).rejects.toMatchObject({ status: 422 });
  expect([auth.state.user?.fullName, world.users.length]).toEqual(['Mustafa Demir', 4]);
  expect(await deleteAccount(container, 'ravelo123')).toBe('Hesabınız silindi.');
  expect(world.users).toHaveLength(3);
});

test('a mistyped password deletes no account, although the line breaks', async () => {
  const { auth, container, world, network } = await start({ as: 'manager' });
  Repetition.pausesMs = [0];
  let losses = 0;
  network.intercept = ({ method }) => {
    if (method === 'DELETE' && losses++ === 0) throw new TypeError('Failed to fetch');
    return undefined;
  };
  await expect(deleteAccount(container, 'yanlış')).rejects.toMatchObject({ status: 422 });
  expect([auth.state.user?.fullName, world.users.length]).toEqual(['Mustafa Demir', 4]);
});

test('an account is deleted although nobody heard of it; one whose session has ended is not', async () => {
  const { auth, container, world, network } = await start({ as: 'manager' });
  network.deaf = true;
  await expect(deleteAccount(container, 'ravelo123')).rejects.toThrow();
  network.deaf = false;
  await deleteAccount(container, 'ravelo123');
  expect([auth.state, world.users.length]).toEqual([{ initializing: false }, 3]);

  const another = await start({ as: 'manager' });
  another.network.down = true;
  await expect(deleteAccount(another.container, 'ravelo123')).rejects.toThrow();
  another.network.down = false;
  another.world.tokens.clear();
  await expect(deleteAccount(another.container, 'ravelo123')).rejects.toMatchObject({ status: 401 });
  expect(another.world.users).toHaveLength(4);
});

test('an expiry that concerns nobody says nothing', async () => {
  const { auth } = await start();
  auth.sessionExpired();
  expect(auth.state.error).toBeUndefined();
});

test('member and workshop are read anew at most once a minute, even after a failure', async () => {
  const { auth, network, sent, world } = await start({ as: 'owner' });
  const asked = sent('/auth/me').length;
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  world.businesses[0]!.name = 'Aydın Oto';
  network.down = true;
  await auth.refreshBusiness();
  network.down = false;
  now = now.add({ seconds: 59 });
  await auth.refreshBusiness();
  expect([auth.state.business?.name, sent('/auth/me').length]).toEqual(['Aydın Oto Servis', asked]);
  now = now.add({ seconds: 1 });
  await auth.refreshBusiness();
  expect([auth.state.business?.name, auth.state.user?.fullName]).toEqual(['Aydın Oto', 'Kemal Aydın']);

  // The phone's clock was a day ahead.
  now = now.subtract({ hours: 24 });
  world.businesses[0]!.name = 'Aydın Garaj';
  await auth.refreshBusiness();
  expect(auth.state.business?.name).toBe('Aydın Garaj');
});

test('a refusal has the rights read anew, and with others everything; the same ones change nothing', async () => {
  const { auth, client, container, world, sent, atRest } = await start({ as: 'employee' });
  const beRefused = async () => {
    await client.dio.put('/businesses/current', {}, edits).catch(() => {});
    await atRest();
  };
  const { user, business } = auth.state;
  await beRefused();
  expect([auth.state.user === user, container.read(dataVersionProvider)]).toEqual([true, 0]);

  const membership = world.memberships.find(({ user_id }) => user_id === 3)!;
  membership.permissions = ['amounts.view'];
  await beRefused();
  expect([RolePermissions.seesAmounts(auth.state.user?.access), auth.state.business === business]).toEqual([
    true,
    true,
  ]);
  expect(container.read(dataVersionProvider)).toBe(1);

  membership.is_active = false;
  await beRefused();
  expect(auth.state).toEqual({ initializing: false, error: 'Aktif bir işletme üyeliği bulunamadı.', expired: '3@1' });
  expect(sent('/auth/me')).toHaveLength(4);
});

test('a workshop that is read too late does not come back after signing out', async () => {
  const session = await start({ as: 'owner' });
  const release = hold(session, '/auth/me');
  const refreshed = session.auth.refreshBusiness();
  await session.auth.logout();
  release();
  await refreshed;
  expect(session.auth.state).toEqual({ initializing: false });
});
