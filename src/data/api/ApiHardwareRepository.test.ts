/*
 * Tests the hardware shop against the world of a signed-in user: the exact body an order is sent
 * with, which products are offered, and who is refused. The recorded `world.requests` show what
 * went out, separately from what the repository returns.
 */
import { expect, test } from 'vitest';
import { signIn } from '~/testing/session';
import { ApiHardwareRepository } from './ApiHardwareRepository';

const hardware = new ApiHardwareRepository();

test('an order names its product by number, and says what it leaves empty', async () => {
  const { world } = await signIn();
  const shipping = { shippingName: 'Kemal Aydın', shippingPhone: '05321112233', shippingAddress: 'Ümraniye' };
  const order = await hardware.createOrder({ productId: '2', quantity: 3, ...shipping });
  // `toStrictEqual` makes the `note` count: it was not given, yet it must arrive as null and not
  // be missing.
  expect(world.requests.at(-1)!.body).toStrictEqual({
    product_id: 2,
    quantity: 3,
    shipping_name: 'Kemal Aydın',
    shipping_phone: '05321112233',
    shipping_address: 'Ümraniye',
    note: null,
  });
  expect(order).toMatchObject({ productName: 'Tablet standı', quantity: 3, status: 'pending', totalPriceTry: 3750 });
  expect((await hardware.getOrders())[0]).toEqual(order);
  // 'stand-2' is no integer and goes out as text. Only the body sent matters here, so a failure of
  // the order itself is swallowed.
  await hardware.createOrder({ productId: 'stand-2', quantity: 1 }).catch(() => {});
  expect(world.requests.at(-1)!.body).toMatchObject({ product_id: 'stand-2', shipping_name: null });
});

test('only what is on sale is offered', async () => {
  const { world } = await signIn();
  world.hardwareProducts = [
    { id: 1, name: 'Eski tablet', is_active: false },
    { id: 2, name: 'Stand' },
  ];
  // A product that does not say `is_active` counts as on sale, and one without a price reads as 0.
  expect(await hardware.getProducts()).toMatchObject([{ id: '2', name: 'Stand', priceTry: 0 }]);
});

test('what stands in the workshop is the business of its owner, whatever else a member may do', async () => {
  const { world } = await signIn('manager');
  (world.memberships[1]!.permissions as string[]).push('settings.manage');
  for (const request of [
    hardware.getDevices(),
    hardware.getOrders(),
    hardware.createOrder({ productId: '2', quantity: 1 }),
  ]) {
    await expect(request).rejects.toMatchObject({ status: 403 });
  }
});
