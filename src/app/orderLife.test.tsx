import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { DEMO_USERS } from '~/testing/session';
import { demoWorld } from '../../backend/world';

test('three people work on one order at once, and what each has done is there in the end', async () => {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status }) => status === 'in_progress')!;
  const { screen, router, backend } = await startApp({ as: 'owner', world, at: `/orders/${order.id}` });
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();

  /** A colleague does so on another phone, while this one shows the order as it was. */
  const colleague = async (as: keyof typeof DEMO_USERS, method: string, part: string, body: object) => {
    world.tokens.set(`phone of ${as}`, DEMO_USERS[as]);
    const headers = { Authorization: `Bearer phone of ${as}`, 'Content-Type': 'application/json' };
    const url = `${location.origin}/api/service-orders/${order.id}${part}`;
    const reply = await backend.fetch(new Request(url, { method, headers, body: JSON.stringify(body) }));
    expect(reply.ok).toBe(true);
  };

  await press('Kalemler');
  await screen.getByLabelText('Kalem adı').fill('Yol testi');
  await screen.getByLabelText('Birim fiyat (TL)').fill('500');
  const labor = order.labor_amount;
  await colleague('manager', 'POST', '/work-items', { name: 'Rot ayarı', quantity: 1, unit_price: 900 });
  await press('Ekle');
  await expect.poll(() => order.labor_amount).toBe(labor + 1400);
  router.back();

  await expect.element(screen.getByText('Bu işi ortak geçmişte gizle')).toBeVisible();
  await colleague('manager', 'PUT', '/status', { status: 'ready' });
  await colleague('manager', 'PUT', '', { customer_visible_notes: 'Arka lastikler aşınmış' });
  await screen.getByRole('switch', { name: /ortak geçmişte gizle/ }).click();
  await expect.element(screen.getByText('Arka lastikler aşınmış')).toBeVisible();

  await press('Teslim Et');
  await screen.getByLabelText('Teslim Alan Ad Soyad *').fill('Derya Bulut');
  await colleague('accounting', 'PUT', '/payment', { paid_amount: 700, payment_method: 'card' });
  await press('Teslim Edildi olarak işaretle');
  await press('Hayır');

  expect(order).toMatchObject({
    status: 'delivered',
    delivered_to_name: 'Derya Bulut',
    labor_amount: labor + 1400,
    paid_amount: 700,
    payment_method: 'card',
    customer_visible_notes: 'Arka lastikler aşınmış',
    shared_history_excluded: true,
  });
});
