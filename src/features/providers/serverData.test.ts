/*
 * Checks when providers of server data ask, when they ask again, what they show in the meantime
 * and which failures become none. Each test opens its own session, changes `world` or `network`
 * behind the container's back and then reads the provider's state.
 */
import { expect, test } from 'vitest';
import type { AsyncValue } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { HttpError } from '~/core/network/HttpError';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { authControllerProvider, currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { orderProfitabilityProvider, orderTasksProvider } from '~/features/order_ops/orderOpsProviders';
import { dueRemindersProvider, reminderStatsProvider } from '~/features/reminders/reminderProviders';
import { signIn, startSession } from '~/testing/session';
import { vehicleProvider, vehiclesProvider } from './vehicles';

test('without a workshop nothing is asked for; signing in loads it', async () => {
  const { container, world } = startSession();
  container.listen(dueRemindersProvider, () => {});
  expect(await container.read(dueRemindersProvider.future)).toEqual([]);
  expect(await container.read(reminderStatsProvider.future)).toEqual({ activeRules: 0, headline: '' });
  // The empty values alone would not prove this, as a server without reminders could answer the
  // same.
  expect(world.requests.filter(({ path }) => path.includes('reminders'))).toEqual([]);

  await container.read(authControllerProvider.controller).login('05321112233', 'ravelo123');
  // Polled, because nothing here awaits the reload that the login sets off.
  await expect.poll(() => container.read(dueRemindersProvider).value).not.toEqual([]);
});

test('a write elsewhere loads the record anew', async () => {
  const { container, world } = await signIn();
  const { id } = world.serviceOrders.at(-1)!;
  const tasks = orderTasksProvider(String(id));
  container.listen(tasks, () => {});
  const before = await container.read(tasks.future);
  // Changed directly in `world`, so only the bump tells the container that its tasks are out of
  // date.
  world.orderTasks = [];
  bumpDataVersionRef(container);
  expect([before.length > 0, await container.read(tasks.future)]).toEqual([true, []]);
});

test('a long list has a beginning before it is whole, and never again', async () => {
  const { container, world } = await signIn();
  // Without the workshop the list would settle on its empty `none` without a request, and `seen`
  // would start differently.
  await expect.poll(() => container.read(currentBusinessProvider)).toBeDefined();
  // Fifty copies make the list long enough to arrive in more than one part.
  world.vehicles = Array.from({ length: 50 }, () => world.vehicles).flat();
  const seen: (readonly [number | undefined, number | undefined])[] = [];
  const note = ({ beginning, value }: AsyncValue<Vehicle[]>) => seen.push([beginning?.length, value?.length]);
  container.listen(vehiclesProvider(), note, { immediately: true });
  const { length } = await container.read(vehiclesProvider().future);
  // Entry 0 is the state on listening, before anything has come; entry 1 carries the beginning.
  const first = seen[1]?.[0];
  expect(seen).toEqual([
    [undefined, undefined],
    [first, undefined],
    [undefined, length],
  ]);
  expect(first).toBeGreaterThan(0);
  expect(first).toBeLessThan(length);

  // On a refresh the whole list stays in place: a beginning would shorten what is already shown.
  await container.refresh(vehiclesProvider());
  expect(seen.slice(3).every(([beginning, all]) => beginning === undefined && all === length)).toBe(true);
});

test('a record that is in a list is known at once, and then as the server has it now', async () => {
  const { container, world } = await signIn();
  await expect.poll(() => container.read(currentBusinessProvider)).toBeDefined();
  container.listen(vehiclesProvider(), () => {});
  const [listed] = await container.read(vehiclesProvider().future);
  // Only the server's copy changes colour, which tells the listed record from the loaded one.
  world.vehicles.find(({ id }) => String(id) === listed!.id)!.color = 'Mor';
  const vehicle = vehicleProvider(listed!.id);
  // The value comes from the list, while `loading` says that the record's own request is still
  // running.
  expect(container.read(vehicle)).toMatchObject({ value: listed, hasValue: true, loading: true });
  expect(await container.read(vehicle.future)).toMatchObject({ color: 'Mor' });
  expect(container.read(vehicle)).toMatchObject({ value: { color: 'Mor' }, loading: false });
});

test('figures that a member may not see are none; a broken server stays an error', async () => {
  const { container, network, world } = await signIn('employee');
  const profitability = orderProfitabilityProvider(String(world.serviceOrders[0]!.id));
  expect(await container.read(profitability.future)).toBeUndefined();
  // A 403 counts as a refusal and gives none, whereas the 500 below must reject.
  network.intercept = () => Response.json({ message: 'Paketinizde yok.', code: 'plan' }, { status: 403 });
  expect(await container.refresh(profitability)).toBeUndefined();
  network.intercept = () => Response.json({ message: 'Server Error' }, { status: 500 });
  await expect(container.refresh(profitability)).rejects.toBeInstanceOf(HttpError);
});
