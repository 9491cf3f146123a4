import { expect, test } from 'vitest';
import { signIn } from '~/testing/session';
import { orderStagesProvider } from './orderStagesProvider';

test("an order's stages keep their moment; what can't be read is left out", async () => {
  const { container, world } = await signIn();
  const [order] = world.serviceOrders;
  order!.stages = [
    { status: 'received', at: '2025-03-14T06:05:00Z' },
    { status: 'towed', at: '2025-03-14T07:00:00Z' },
    { status: 'ready', at: 'soon' },
  ];
  const stages = await container.read(orderStagesProvider(String(order!.id)).future);
  expect(stages.map(({ status, at }) => [status, at?.toString()])).toEqual([
    ['received', '2025-03-14T06:05:00Z'],
    ['ready', undefined],
  ]);
});
