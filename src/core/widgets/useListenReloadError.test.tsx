/*
 * Takes one provider through failing and succeeding refreshes under a mounted listener and looks
 * at the messenger after each step. The shared `backend.fails` decides how the next load ends.
 */
import { expect, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { futureProvider } from '../container';
import { MessageError } from '../utils/errors';
import { useListenReloadError } from './useListenReloadError';

const backend = { fails: true };

const orders = futureProvider(() => {
  if (backend.fails) throw new MessageError('Liste yenilenemedi');
  return [];
});

function Orders() {
  useListenReloadError(orders);
  return 'orders';
}

test('a failure is announced only where earlier data hides it', async () => {
  const { screen, context } = await renderInApp(<Orders />);
  // The first failure has no earlier value and stays silent; the success then supplies the `[]`
  // that the second failure hides behind.
  for (const [fails, announced] of [
    [true, false],
    [false, false],
    [true, true],
  ] as const) {
    backend.fails = fails;
    await context.container.refresh(orders).catch(() => {});
    await Promise.resolve();
    expect(context.messenger.state !== undefined).toBe(announced);
  }
  await expect.element(screen.getByText('Liste yenilenemedi')).toBeVisible();

  // `backend.fails` is still true here, so the listener hears another failure but gives way to the
  // message on display.
  context.messenger.show({ content: 'Kaydedildi' });
  await context.container.refresh(orders).catch(() => {});
  await Promise.resolve();
  expect(context.messenger.state?.content).toBe('Kaydedildi');
});
