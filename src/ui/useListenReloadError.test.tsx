/*
 * Reloads one provider with changing outcomes and looks at the messenger after each, to see which
 * failures are announced and which stay silent.
 */
import { expect, test } from 'vitest';
import { futureProvider } from '~/core/container';
import { reloadAfterFailure } from '~/core/data/dataVersion';
import { HttpError } from '~/core/network/HttpError';
import { MessageError } from '~/core/utils/errors';
import { renderInApp } from '~/testing/renderInApp';
import { useListenReloadError } from './useListenReloadError';

const backend = { fails: true, error: new Error() };

const orders = futureProvider(() => {
  if (backend.fails) throw backend.error;
  return [];
});

function Orders() {
  useListenReloadError(orders);
  return 'orders';
}

test('a failure is announced only where earlier data hides it, and a lost line once', async () => {
  const { screen, context } = await renderInApp(<Orders />);
  backend.error = new MessageError('Liste yenilenemedi');
  // The first failure has no earlier data to hide it, the success then provides some, and the
  // second failure happens behind that data.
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

  // A message that is already there must outlast a failing reload.
  context.messenger.show({ content: 'Kaydedildi' });
  await context.container.refresh(orders).catch(() => {});
  await Promise.resolve();
  expect(context.messenger.state?.content).toBe('Kaydedildi');

  context.messenger.hide();
  // Earlier data is there and the messenger is free, so the silence can only come from the lost
  // connection during a reload after a failure.
  backend.error = new HttpError('connectionError');
  reloadAfterFailure(context);
  await context.container.refresh(orders).catch(() => {});
  await Promise.resolve();
  expect(context.messenger.state).toBeUndefined();
});
