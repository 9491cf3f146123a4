/*
 * Runs the push service on an in-memory phone, with accounts that only write down what they are
 * told. A test changes who is signed in by assigning to `session`, calls the matching method of
 * the service and reads the outcome from `told`, where a plus stands for a registration and a
 * minus for its removal. The order of the lines matters as much as their content.
 */
import { expect, test, vi } from 'vitest';
import { installPlatform } from '~/platform';
import { MemoryPush } from '~/testing/memoryPlatform';
import { startSession } from '~/testing/session';
import { PushChannels, PushService } from './PushService';

interface Session {
  staff?: string;
  customer?: string;
}

/** On a phone where Kemal is signed in on the workshop's side, and whoever `customer` names on the other. */
function start(push: MemoryPush | undefined, { customer }: Session = {}) {
  // The `owner` functions below read this object at each call, so an assignment in a test counts
  // from the next registration on.
  const session: Session = { staff: 'kemal', customer };
  startSession();
  installPlatform({ push });
  const told: string[] = [];
  const account = (side: string, owner: () => string | undefined) => ({
    owner,
    register: async (token: string, owner: string) => told.push(`+${side} ${owner} ${token}`),
    unregister: async (token: string, owner: string) => told.push(`-${side} ${owner} ${token}`),
  });
  const options = {
    staff: account('staff', () => session.staff),
    customer: account('customer', () => session.customer),
    mayAskPermission: vi.fn(async () => false),
    soundEnabled: vi.fn(() => false),
    onNews: vi.fn(),
    openRoute: vi.fn(),
  };
  return { ...options, session, told, service: new PushService(options) };
}

test('the server hears where to send messages, for whoever is signed in already and for who comes later', async () => {
  const push = new MemoryPush();
  const { service, session, told } = start(push);
  await service.onLoggedIn();
  // Before `init` there is no registrar that could take the sign-in.
  expect(told).toEqual([]);
  await service.init();
  await service.init();
  await service.onLoggedIn();
  // One line in spite of two `init` calls and another sign-in: the second `init` returns at once,
  // and the registrar skips a pair of token and owner it has registered already. The token counts
  // although `mayAskPermission` answers false.
  expect([told.splice(0), push.asked]).toEqual([['+staff kemal phone-1'], 0]);
  session.customer = 'zeynep';
  await service.onCustomerSignedIn();
  await push.refreshToken();
  // The registrar doesn't wait for registrations that a new token sets off, so they have to be
  // polled for.
  await expect.poll(() => told).toHaveLength(3);
  expect(told).toEqual(['+customer zeynep phone-1', '+staff kemal phone-2', '+customer zeynep phone-2']);
});

test('the phone forgets who has signed out, and goes on for who is still there on the other side', async () => {
  const push = new MemoryPush();
  const { service, session, told } = start(push, { customer: 'zeynep' });
  await service.init();
  told.length = 0;
  session.staff = undefined;
  await service.onLoggedOut();
  // The customer shared the deleted token, so `register` fetches phone-2 for her; the staff side
  // is signed out and gets no line.
  expect(told).toEqual(['-staff kemal phone-1', '+customer zeynep phone-2']);
  await service.onCustomerSigningOut();
  await push.refreshToken();
  // The server has heard of this removal, so the token is not renewed, and neither side follows
  // its changes any longer.
  expect(told.slice(2)).toEqual(['-customer zeynep phone-2']);
});

test('the next vehicle owner gets messages, also when the session of the former one ended by itself', async () => {
  const { service, session, told } = start(new MemoryPush(), { customer: 'zeynep' });
  await service.init();
  // No sign-out is reported: the registrar still remembers zeynep with phone-1, and the same token
  // is news only because the owner differs.
  session.customer = 'ali';
  await service.onCustomerSignedIn();
  await service.onCustomerSignedIn();
  expect(told.filter((line) => line.startsWith('+customer'))).toEqual([
    '+customer zeynep phone-1',
    '+customer ali phone-1',
  ]);
});

test('who signs out while the phone is still being registered is taken off the list after it', async () => {
  const { service, session, told, staff } = start(new MemoryPush());
  const { register } = staff;
  let answer: (() => void) | undefined;
  // The registrar looks `register` up on this same object when it calls it, so the replacement
  // takes effect after the service was built.
  staff.register = async (...call) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return register(...call);
  };
  const starting = service.init();
  await expect.poll(() => answer).toBeDefined();
  session.staff = undefined;
  // Not awaited yet: the removal waits its turn behind the registration, which ends only after
  // `answer` is called.
  const leaving = service.onLoggedOut();
  answer?.();
  await Promise.all([starting, leaving]);
  expect(told).toEqual(['+staff kemal phone-1', '-staff kemal phone-1']);
});

test('a message refreshes the data and shows what it says; a tap opens its page, or the inbox', async () => {
  const push = new MemoryPush();
  push.launchedBy = { data: { route: ' /orders/7 ' } };
  const { service, onNews, openRoute, soundEnabled } = start(push);
  await service.init();
  push.receive({ data: {} });
  const message = { id: 'm-1', title: 'Onay geldi', data: { route: '/orders/7' } };
  push.receive(message);
  soundEnabled.mockReturnValue(true);
  push.receive(message);
  // The message without title or body counts as news but is not shown. The phone's own sound
  // setting stays as `init` left it, while the channel is chosen anew for each message.
  expect([onNews.mock.calls.length, push.foregroundSound]).toEqual([3, false]);
  expect(push.shown.map(({ channel }) => channel)).toEqual([PushChannels.silent, PushChannels.normal]);
  const [first, second] = push.shown;
  // Both share an id because it is computed from the text 'm-1' alone: 109, then 109 * 31 + 45 =
  // 3424, then 3424 * 31 + 49 = 106193.
  expect(first).toMatchObject({ id: second!.id, title: 'Onay geldi', route: '/orders/7' });
  push.tap({ data: { route: '//example.com' } });
  push.tap({ data: { event: 'customer.review_replied', path: '/hesabim/yorumlar', route: '/orders/7' } });
  expect(openRoute.mock.calls).toEqual([['/orders/7'], ['/notifications'], ['/m/yorumlarim']]);
});

test('push stays off, and quiet, where the phone has no messaging or it does not start', async () => {
  const broken = new MemoryPush();
  broken.start = () => Promise.reject(new Error('out of order'));
  // Without messaging `init` returns early, and with a failed start it catches the error; either
  // way no registrar exists for the later calls.
  for (const push of [undefined, broken]) {
    const { service, told } = start(push, { customer: 'zeynep' });
    await service.init();
    await service.onLoggedIn();
    await service.onCustomerSigningOut();
    await service.onLoggedOut();
    expect(told).toEqual([]);
  }
});
