/*
 * Opens the customer's page in the running app and checks what an owner and an employee see, what
 * is requested for them, and how failed or missing data is told. `worldOfRegular` supplies the
 * visits behind the figures in the first two tests.
 */
import { expect, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** Ahmet Yılmaz with 25 visits, the last of them with a vehicle that he has sold since. */
function worldOfRegular() {
  const world = demoWorld();
  const [sample] = world.serviceOrders;
  // Each visit comes to 150.50 before discount. Visit 0 has a discount far above that, visit 1 is
  // canceled but has 100 paid, and visit 24, the newest, belongs to another vehicle than the rest.
  world.serviceOrders = Array.from({ length: 25 }, (_, i) => ({
    ...sample!,
    id: 500 + i,
    customer_id: 1,
    vehicle_id: i === 24 ? 2 : 1,
    intake_at: `2025-03-${String(i + 1).padStart(2, '0')}T09:00:00Z`,
    status: i === 1 ? 'canceled' : 'delivered',
    labor_amount: 100,
    parts_amount: 50.5,
    discount_amount: i === 0 ? 2_000 : 0,
    paid_amount: i === 1 ? 100 : 0,
  }));
  return world;
}

test('the file of a regular lists the last 20 visits and counts them all', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/customers/1', world: worldOfRegular() });
  // 23 ordinary visits of 150.50 make 3,461.50. The canceled one adds the 100 that was paid, and
  // the one with the oversized discount adds nothing instead of pulling the sum down.
  await expect.element(screen.getByRole('img', { name: 'Toplam Ciro: ₺3.561,50' })).toBeVisible();
  await expect.element(screen.getByText('Toplam tutar₺3.561,50')).toBeVisible();
  const visits = screen.getByRole('list').last().getByRole('listitem');
  await expect.poll(() => visits.elements()).toHaveLength(20);
  // The newest visit shows no plate, as its vehicle is not among the customer's own; the next row
  // has one.
  await expect.element(visits.first()).toHaveTextContent('25.03.2025Teslim Edildi₺150,50');
  await expect.element(visits.nth(1)).toHaveTextContent('24.03.202534 KLM 482Teslim Edildi₺150,50');
  // The canceled visit is not counted, although its payment is in the total.
  await expect.element(screen.getByText('24 iş emri')).toBeVisible();

  await screen.getByRole('button', { name: 'Araç Ekle' }).click();
  await expect.poll(() => router.current?.location).toBe('/intake?customerId=1');
});

test('who may not see amounts or edit customers finds neither, and asks for neither', async () => {
  const { screen, world, atRest } = await startApp({ as: 'employee', at: '/customers/1', world: worldOfRegular() });
  await expect.element(screen.getByText('25.03.2025')).toBeVisible();
  expect(document.body.textContent).not.toMatch(/₺|Toplam Ciro|Cari Özet/);
  for (const name of ['Düzenle', 'Araç Ekle']) {
    await expect.element(screen.getByRole('button', { name })).not.toBeInTheDocument();
  }
  // The request log is read only after `atRest`, so that a statement asked for late would not be
  // missed.
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('statement'))).toEqual([]);
});

test('visits that could not be read are not taken for none', async () => {
  // Started without a user, because the interception must be in place before the login sets off
  // the first reading of the orders.
  const { container, screen, network, router } = await startApp();
  // Before the dashboard reads them.
  network.intercept = ({ url }) => (url.includes('/service-orders') ? new Response('') : undefined);
  await container.read(authControllerProvider.controller).login('kemal@aydinoto.example', 'ravelo123');
  router.go('/customers/1');
  await expect.element(screen.getByText(/^Servis kayıtları yüklenemedi/)).toBeVisible();
  // A failed reading must not look like a customer without visits, so neither a zero amount nor
  // the text for an empty list may be on the page.
  expect(document.body.textContent).not.toMatch(/₺0|Henüz servis kaydı yok/);
  network.intercept = undefined;
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('Toplam Ciro')).toBeVisible();
});

test('an unknown customer is said to be missing', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/customers/999' });
  await expect.element(screen.getByText('Müşteri bulunamadı.')).toBeVisible();
});
