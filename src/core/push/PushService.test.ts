import { expect, test, vi } from 'vitest';
import { installPlatform } from '~/platform';
import { MemoryPush } from '~/testing/memoryPlatform';
import { startSession } from '~/testing/session';
import { PushService } from './PushService';

/** Somebody is signed in on the workshop's side, nobody on the other. */
function start(push: MemoryPush | undefined) {
  startSession();
  installPlatform({ push });
  const account = (isSignedIn: boolean) => ({
    isSignedIn: () => isSignedIn,
    register: vi.fn(async () => {}),
    unregister: vi.fn(async () => {}),
  });
  const options = {
    staff: account(true),
    customer: account(false),
    soundEnabled: () => false,
    onNews: vi.fn(),
    openRoute: vi.fn(),
  };
  return { ...options, service: new PushService(options) };
}

test('the server hears where to send messages, for whoever is signed in already and for who comes later', async () => {
  const { service, staff, customer } = start(new MemoryPush());
  await service.onLoggedIn();
  expect(staff.register).not.toHaveBeenCalled();
  await service.init();
  await service.init();
  expect(staff.register.mock.calls).toEqual([['phone-1']]);
  expect(customer.register).not.toHaveBeenCalled();
  await service.onCustomerSignedIn();
  expect(customer.register).toHaveBeenCalledWith('phone-1');
  await service.onLoggedOut();
  expect([staff.unregister.mock.calls, customer.unregister.mock.calls]).toEqual([[['phone-1']], []]);
});

test('a message refreshes the data and shows what it says; a tap opens its page, or the inbox', async () => {
  const push = new MemoryPush();
  push.launchedBy = { data: { route: ' /orders/7 ' } };
  const { service, onNews, openRoute } = start(push);
  await service.init();
  push.receive({ data: {} });
  push.receive({ title: 'Onay geldi', data: {} });
  expect([onNews.mock.calls.length, push.shown]).toEqual([2, [{ title: 'Onay geldi', sound: false }]]);
  push.tap({ data: { route: '//example.com' } });
  expect(openRoute.mock.calls).toEqual([['/orders/7'], ['/notifications']]);
});

test('push stays off, and quiet, where the phone has no messaging or it does not start', async () => {
  const broken = new MemoryPush();
  broken.start = () => Promise.reject(new Error('out of order'));
  for (const push of [undefined, broken]) {
    const { service, staff } = start(push);
    await service.init();
    await service.onLoggedIn();
    await service.onLoggedOut();
    expect([service.isOn, staff.register.mock.calls, staff.unregister.mock.calls]).toEqual([false, [], []]);
  }
});
