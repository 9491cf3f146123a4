/*
 * Runs the customer session against a pretend phone, network and server, from restart to signing
 * out. Each test starts its own session, alters the phone, the network or the server's accounts,
 * and then looks at the controller's state and token. Much of the work goes on in the background,
 * so many checks poll until the state is reached. Some also look at the server's tokens, since
 * ending a session on the phone alone is not enough.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { startSession } from '~/testing/session';
import { acceptTerms } from './acceptTerms';
import { customerSessionProvider } from './customerSessionProvider';
import { withCustomerToken } from './withCustomerToken';

/**
 * The token `start` puts on the phone; the server knows it as account 1.
 */
const STORED = [['ravelo_customer_token', 'mst_1']] as const;

/** A phone on which a vehicle owner has signed in before. */
function start({ installed = true, token = true } = {}) {
  const session = startSession({ stored: token ? STORED : [] });
  // The mark of an installed app lies in the preferences, apart from the token in the secure
  // store. A token found without the mark is left from an earlier installation.
  if (installed) session.phone.preferences.entries.set('ravelo_customer_install', '1');
  session.world.customerTokens.set('mst_1', 1);
  // Read when called and not here, so that a test can first change the network or the accounts.
  const controller = () => session.container.read(customerSessionProvider.controller);
  return { ...session, controller };
}

const settled = (controller: ReturnType<ReturnType<typeof start>['controller']>) =>
  expect.poll(() => controller.state.loading).toBe(false);

test('the session is there again after a restart, but not after the app was installed anew', async () => {
  const returning = start();
  await settled(returning.controller());
  expect(returning.controller().state).toMatchObject({ account: { name: 'Zeynep Arslan' }, legalPending: false });

  const anew = start({ installed: false });
  await settled(anew.controller());
  expect(anew.controller().state.account).toBeUndefined();
  expect(anew.phone.secureStore.entries.has('ravelo_customer_token')).toBe(false);
  // The leftover token is thrown away without asking the server about it.
  expect(anew.world.requests).toEqual([]);
});

test('a phone that takes no preferences can be signed in on, one without any space says so', async () => {
  const { controller, phone, container } = start({ installed: false });
  // Only the preferences refuse here; the secure store still takes the token, and that has to be
  // enough to sign in.
  phone.preferences.set = () => Promise.reject(new DOMException('', 'QuotaExceededError'));
  await settled(controller());
  expect(controller().state.account).toBeUndefined();
  const session = await container.read(customerAccountRepositoryProvider).login('kemal@aydinoto.example', 'ravelo123');
  await controller().signIn(session);
  expect(controller().state.account?.name).toBe('Kemal Aydın');

  phone.fill();
  // The rejection is caught as a value, so that its text for the customer can be checked.
  const failure = await controller()
    .signIn(session)
    .catch((error: unknown) => error);
  expect(customerErrorText(failure)).toBe('Telefonda yer kalmadı. Yer açıp tekrar dene.');
});

test('without a connection the session waits for one; a server that has trouble is asked again by hand', async () => {
  const { controller, network } = start();
  network.down = true;
  await expect.poll(() => controller().state.unread).toBe(true);
  network.down = false;
  // The sign that the connection is back is enough: the account is read again without a call to
  // `refresh`.
  NetworkStatus.offline.state = false;
  await expect.poll(() => controller().state.account?.id).toBe(1);

  // A page of HTML with status 200, as a Wi-Fi login may send, must count as unread and not as an
  // account.
  const page = new Response('<html>Wi-Fi</html>', { headers: { 'Content-Type': 'text/html' } });
  for (const reply of [Response.json({}, { status: 500 }), page]) {
    const troubled = start();
    // A response's body can be read only once, so each request gets a copy.
    troubled.network.intercept = () => reply.clone();
    await expect.poll(() => troubled.controller().state.unread).toBe(true);
    troubled.network.intercept = undefined;
    await troubled.controller().refresh();
    expect(troubled.controller().state).toMatchObject({ account: { id: 1 }, unread: false });
  }
});

test('a late answer about the former session changes nothing for the next one', async () => {
  const { controller, network, container } = start();
  await settled(controller());
  let answer = () => {};
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.intercept = async (request) => {
    // Holds back only requests with the first token; the new sign-in goes through to the server
    // meanwhile.
    if (request.headers.get('Authorization') !== 'Bearer mst_1') return undefined as never;
    await held;
    return Response.json({}, { status: 401 });
  };
  const late = withCustomerToken(container, (token) => container.read(customerAccountRepositoryProvider).me(token));
  // Both calls start before the next sign-in, so they carry the old token. The catch is attached
  // at once, as the rejection comes long before `outcome` is awaited.
  const [lateRefresh, outcome] = [controller().refresh(), late.catch((error: unknown) => error)];
  const next = await container.read(customerAccountRepositoryProvider).login('kemal@aydinoto.example', 'ravelo123');
  await controller().signIn(next);
  answer();
  await lateRefresh;
  // The late 401 still reaches whoever made the call, but it must not sign out Kemal, whose token
  // is another one.
  expect(await outcome).toBeInstanceOf(CustomerApiException);
  expect(controller().state.account?.name).toBe('Kemal Aydın');
  expect(controller().token).toBe(next.token);
});

test('who signs in over somebody else ends that session', async () => {
  const { controller, container, world } = start();
  await controller().signIn(
    await container.read(customerAccountRepositoryProvider).login('kemal@aydinoto.example', 'ravelo123'),
  );
  // Only account 2 has a token left on the server. It is polled, as the old session may end after
  // `signIn` has returned.
  await expect.poll(() => [...world.customerTokens.values()]).toEqual([2]);
});

test('a window shows whom another one has signed in, and nobody once they have left', async () => {
  const { controller, phone, world } = start();
  await settled(controller());
  const { entries } = phone.secureStore;
  world.customerTokens.set('mst_2', 2);
  // Changes the store directly, as another window would; the message that follows makes this one
  // read it again.
  entries.set('ravelo_customer_token', 'mst_2');
  phone.otherWindows.receive({ kind: 'session' });
  await expect.poll(() => controller().state.account?.name).toBe('Kemal Aydın');
  entries.delete('ravelo_customer_token');
  phone.otherWindows.receive({ kind: 'session' });
  await expect.poll(() => [controller().state.account, controller().token]).toEqual([undefined, undefined]);
});

test('new legal texts hold the session back until they are accepted, whatever becomes of the look after it', async () => {
  const { controller, container, world, network } = start();
  world.customerAccounts[0]!.pending = ['terms'];
  await settled(controller());
  expect(controller().state.legalPending).toBe(true);
  // Only the look at the account fails. The acceptance itself goes through, and the account read
  // before has to stay.
  network.intercept = ({ url }) => (url.endsWith('/me') ? Response.json({}, { status: 500 }) : undefined);
  await acceptTerms(container);
  expect(controller().state).toMatchObject({ account: { id: 1 }, legalPending: false });
});

// The last number is how far the clock is moved on: a step that fails needs no waiting, one that
// hangs is given up within four seconds.
test.each([
  ['fails', () => Promise.reject(new Error('offline')), 0],
  ['hangs', () => new Promise<void>(() => {}), 4_000],
])('a customer is signed out even when the step before %s', async (_, step, wait) => {
  const { controller, world } = start();
  await settled(controller());
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  controller().onSigningOut = () => {
    // The step runs while the token is still there, so it can make calls in the customer's name.
    expect(controller().token).toBe('mst_1');
    return step();
  };
  const done = controller().signOut();
  // Without this the hanging case would not end, as the faked clock stands still by itself.
  await vi.advanceTimersByTimeAsync(wait);
  await done;
  expect([controller().state.account, controller().token]).toEqual([undefined, undefined]);
  expect(world.customerTokens.has('mst_1')).toBe(false);
});
