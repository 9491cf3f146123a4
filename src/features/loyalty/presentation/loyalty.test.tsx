import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';
// Its code is there before the first test begins to wait for it.
import './LoyaltyScreen';
import '~/features/service_orders/presentation/ServiceOrderDetailScreen';

test('a reward whose reply was lost is not given a second time, and can be taken back', async () => {
  const { screen, world, network, backend } = await startApp({ as: 'owner', at: '/orders/156' });
  const apply = screen.getByRole('button', { name: 'İndirimi uygula' });
  await expect.element(apply).toBeVisible();
  network.intercept = (request) => {
    if (request.method !== 'POST') return undefined;
    return backend.fetch(request).then(() => new Response('', { status: 504 }));
  };
  await apply.dblClick();
  await expect.element(screen.getByText(/^Sadakat indirimi uygulandı: ₺/)).toBeVisible();
  expect(world.loyaltyDiscounts).toHaveLength(1);
  await screen.getByRole('button', { name: 'Geri al' }).click();
  await expect.element(screen.getByText('Sadakat indirimi geri alındı.')).toBeVisible();
  await expect.element(apply).toBeVisible();
  expect(world.loyaltyDiscounts).toHaveLength(0);
});

test('the owner ends the programme and begins another', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/loyalty' });
  await screen.getByRole('button', { name: 'Duraklat' }).click();
  await expect.element(screen.getByText(/^Duraklatıldı · başlangıç/)).toBeVisible();
  await screen.getByRole('button', { name: 'Programı bitir' }).click();
  await screen.getByRole('button', { name: 'Evet, bitir' }).click();

  const start = screen.getByRole('button', { name: 'Programı başlat' });
  const cap = screen.getByRole('textbox', { name: /^En fazla indirim/ });
  await cap.click();
  await userEvent.keyboard('{Enter}');
  await cap.fill('iki yüz');
  await start.click();
  await expect.element(screen.getByText('Geçerli bir tutar girin')).toBeVisible();
  expect(world.loyaltyPrograms).toHaveLength(1);
  await cap.fill('250');
  await expect.element(screen.getByText(/^Müşteriniz şunu görecek: .+ \(en çok 250 TL\)$/)).toBeVisible();
  await start.dblClick();
  await expect.element(screen.getByText(/^Yayında · başlangıç/)).toBeVisible();
  expect(world.loyaltyPrograms.map(({ status }) => status)).toEqual(['ended', 'active']);
});

test("an order's page moves for its loyalty line neither when it opens from the list nor with a new status", async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/orders' });
  const plate = '34 CCK 428';
  const vehicle = world.vehicles.find(({ plate_display }) => plate_display === plate);
  const order = world.serviceOrders.findLast(({ vehicle_id }) => vehicle_id === vehicle?.id)!;
  network.intercept = ({ method, url }) => {
    if (method !== 'GET' || !url.endsWith(`/service-orders/${order.id}`)) return undefined;
    // Later than all that the page shows beside it, and never once it has moved on.
    return new Promise((resolve) => order.status === 'received' && setTimeout(resolve, 500));
  };
  const line = screen.getByText(/^Sadakat: /);
  await screen.getByRole('button', { name: new RegExp(`^${plate}`) }).click();
  await expect.element(screen.getByText('Durum Akışı')).toBeVisible();
  expect(line.elements()).toHaveLength(1);

  await screen.getByRole('button', { name: 'Durum Güncelle', exact: true }).click();
  await screen.getByRole('dialog').getByRole('button', { name: 'İşlemde' }).click();
  await screen.getByRole('button', { name: 'Hayır' }).click();
  await expect.element(screen.getByRole('button', { name: /^Durum: İşlemde\./ })).toBeVisible();
  expect(line.elements()).toHaveLength(1);
});
