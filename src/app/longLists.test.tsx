import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../backend/world';

const MANY = 400;

/** A customer with many vehicles; each has an order that is long overdue, and a reminder that is due. */
function worldOfMany(): World {
  const world = demoWorld();
  const [vehicle, order, reminder] = [world.vehicles[0]!, world.serviceOrders[0]!, world.reminders[0]!];
  const many = <T extends object>(row: T) => Array.from({ length: MANY }, (_, i) => ({ ...row, id: 1 + i }));
  world.vehicles = many({ ...vehicle, customer_id: 1 });
  const owed = { status: 'delivered', labor_amount: 100, paid_amount: 0, actual_delivery_at: '2025-03-01T09:00:00Z' };
  world.serviceOrders = many({ ...order, ...owed, customer_id: 1, vehicle_id: 1 });
  world.reminders = many({ ...reminder, vehicle_id: 1 });
  return world;
}

test.each([
  ['/reminders', 'Vadesi Gelenler (30 gün)', undefined],
  ['/collections', `Geciken (${MANY})`, undefined],
  ['/customers/1', 'Servis Geçmişi', undefined],
  ['/vehicles/1', 'Ödenen: ', 'Ödemeler'],
  ['/vehicles/1', 'Giriş: ', 'İş Emirleri'],
])('of hundreds of records behind %s, only those in sight are drawn: %s', async (at, text, tab) => {
  const { screen, atRest } = await startApp({ as: 'owner', at, world: worldOfMany() });
  if (tab) await screen.getByRole('tab', { name: tab }).click();
  await expect.element(screen.getByText(text).first()).toBeVisible();
  await atRest();
  expect(screen.getByRole('listitem').elements().length).toBeLessThan(100);
});
