import { expect, test } from 'vitest';
import type { AppContext } from '~/core/router';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { rewardPointsProvider, rewardShopProvider } from '~/features/providers/rewards';
import { signIn } from '~/testing/session';
import { giftRequestsProvider, giveUpGift, requestGift } from './giftRequestsProvider';

/** The owner has points for more than one apron. */
async function openShop() {
  const session = await signIn('owner');
  const { world, network, container } = session;
  const auth = container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state.initializing).toBe(false);
  world.points.unshift({ ...world.points[0]!, points: 5_000, available_at: null });
  const [apron] = await container.read(rewardShopProvider.future);
  // As on the shop's page.
  container.listen(rewardPointsProvider, () => {});
  await container.read(rewardPointsProvider.future);
  const messenger = container.read(snackMessengerProvider);
  const context = { container, messenger, mounted: true } as unknown as AppContext;
  const ask = (shippingName: string) =>
    requestGift(context, apron!, { shippingName, shippingPhone: '05321112233', shippingAddress: 'Dudullu' });
  const askUnheard = async () => {
    network.deaf = true;
    await expect(ask('Kemal')).rejects.toThrow();
    network.deaf = false;
  };
  const asked = () => world.redemptions.filter(({ status }) => status === 'pending').map((row) => row.shipping_name);
  const signInAgain = async () => {
    await auth.logout();
    expect(await auth.login('kemal@aydinoto.example', 'ravelo123')).toBe(true);
  };
  const giveUp = () => giveUpGift(context, container.read(giftRequestsProvider)[0]!);
  return { ...session, messenger, giveUp, ask, askUnheard, asked, signInAgain };
}

test('who signs out and asks for the same gift again gets the one that was paid already', async () => {
  const { ask, askUnheard, asked, signInAgain } = await openShop();
  await askUnheard();
  await signInAgain();
  await ask('Kemal');
  expect(asked()).toEqual(['Kemal']);
  await ask('Kemal');
  expect(asked()).toEqual(['Kemal', 'Kemal']);
});

test('who signs out and has it sent to somebody else is told first that it may be on its way', async () => {
  const { ask, askUnheard, asked, signInAgain, phone } = await openShop();
  await askUnheard();
  await signInAgain();
  expect([...phone.keptFiles.files.keys()].filter((name) => name.startsWith('gift-requests'))).toEqual([]);
  await expect(ask('Selin')).rejects.toThrow('az önce istenmiş olabilir');
  expect(asked()).toEqual(['Kemal']);
  await ask('Selin');
  expect(asked()).toEqual(['Selin', 'Kemal']);
});

test('a gift that is on its way already cannot be given up any more, and is announced', async () => {
  const { messenger, askUnheard, giveUp, ask, asked } = await openShop();
  await askUnheard();
  await giveUp();
  expect(JSON.stringify(messenger.state?.content)).toContain('Usta önlüğü talebi oluşturuldu (-300 puan).');
  await ask('Selin');
  expect(asked()).toEqual(['Selin', 'Kemal']);
});

test('a gift whose owner has signed out before the answer came is not paid again', async () => {
  const { backend, network, ask, asked, signInAgain } = await openShop();
  let answer = () => {};
  const isBack = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.intercept = async (request) => {
    const reply = await backend.fetch(request);
    await isBack;
    return reply;
  };
  const first = ask('Kemal');
  await expect.poll(asked).toEqual(['Kemal']);
  network.intercept = undefined;
  await signInAgain();
  answer();
  await first;
  await ask('Kemal');
  expect(asked()).toEqual(['Kemal']);
});
