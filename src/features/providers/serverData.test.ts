import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { HttpError } from '~/core/network/HttpError';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { orderProfitabilityProvider, orderTasksProvider } from '~/features/order_ops/orderOpsProviders';
import { dueRemindersProvider, reminderStatsProvider } from '~/features/reminders/reminderProviders';
import { signIn, startSession } from '~/testing/session';

test('without a workshop nothing is asked for; signing in loads it', async () => {
  const { container, world } = startSession();
  container.listen(dueRemindersProvider, () => {});
  expect(await container.read(dueRemindersProvider.future)).toEqual([]);
  expect(await container.read(reminderStatsProvider.future)).toEqual({ activeRules: 0, headline: '' });
  expect(world.requests.filter(({ path }) => path.includes('reminders'))).toEqual([]);

  await container.read(authControllerProvider.controller).login('05321112233', 'ravelo123');
  await expect.poll(() => container.read(dueRemindersProvider).value).not.toEqual([]);
});

test('a write elsewhere loads the record anew', async () => {
  const { container, world } = await signIn();
  const { id } = world.serviceOrders.at(-1)!;
  const tasks = orderTasksProvider(String(id));
  container.listen(tasks, () => {});
  const before = await container.read(tasks.future);
  world.orderTasks = [];
  bumpDataVersionRef(container);
  expect([before.length > 0, await container.read(tasks.future)]).toEqual([true, []]);
});

test('figures that a member may not see are none; a broken server stays an error', async () => {
  const { container, network, world } = await signIn('employee');
  const profitability = orderProfitabilityProvider(String(world.serviceOrders[0]!.id));
  expect(await container.read(profitability.future)).toBeUndefined();
  network.intercept = () => Response.json({ message: 'Paketinizde yok.', code: 'plan' }, { status: 403 });
  expect(await container.refresh(profitability)).toBeUndefined();
  network.intercept = () => Response.json({ message: 'Server Error' }, { status: 500 });
  await expect(container.refresh(profitability)).rejects.toBeInstanceOf(HttpError);
});
