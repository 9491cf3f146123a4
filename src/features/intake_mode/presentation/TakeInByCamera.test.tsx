import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { startApp } from '~/testing/app';

test('photos taken before there is an order say which vehicle it is, and end on its order', async () => {
  const { screen, world, phone, router, network } = await startApp({ as: 'owner', at: '/intake' });
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  const before = world.photos.length;
  phone.textOnPictures.push({ text: '34 CYR 215', box: { left: 50, top: 100, right: 220, bottom: 140 } });
  await button('Kabul modu').click();
  await button('İzin ver').click();
  await button('Fotoğraf çek').click();
  await button('Bitti (1)').click();
  await button('Kabulü tamamla').click();
  await expect.element(screen.getByText('Kabul modu: 1 fotoğraf')).toBeVisible();
  await expect.element(screen.getByLabelText('Plaka *')).toHaveValue('34 CYR 215');
  await button('Sil').click();
  await button('Vazgeç').click();

  network.intercept = ({ url }) => (url.endsWith('/photos') ? new Response('', { status: 500 }) : undefined);
  await button('Bu araç, iş emri aç').click();
  await expect.element(screen.getByText('1 fotoğraf yüklenemedi.', { exact: false })).toBeVisible();
  network.intercept = undefined;
  await button('Tekrar dene').click();
  const order = world.serviceOrders.at(-1)!;
  await expect.poll(() => router.current?.path).toBe(`/orders/${order.id}`);
  expect(world.photos.slice(before)).toMatchObject([{ service_order_id: order.id, category: 'front' }]);
  expect(world.intakeChecklists.filter(({ service_order_id }) => service_order_id === order.id)).toHaveLength(1);
  const sent = world.requests.find(({ method, path }) => method === 'POST' && path === '/api/service-orders');
  expect(sent?.headers['x-intake-metrics']).toMatch(/path=existing;scan=true;.*method=kabul_modu/);
});

test('whoever takes photos that the phone has no room for is told to leave the app open', async () => {
  const { screen, phone } = await startApp({ as: 'owner', at: '/intake' });
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  phone.keptFiles.write = () => Promise.reject(new DOMException('full', 'QuotaExceededError'));
  await button('Kabul modu').click();
  await button('İzin ver').click();
  await button('Fotoğraf çek').click();
  await button('Bitti (1)').click();
  await button('Kabulü tamamla').click();
  await expect.element(screen.getByText(/uygulamayı kapatmayın/)).toBeVisible();
});

test('the panel of a photo leaves the shutter on the screen, and a double tap there the next photo alone', async () => {
  const { screen, network } = await startApp({ as: 'owner', at: '/intake' });
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  await button('Kabul modu').click();
  await button('İzin ver').click();
  network.down = true;
  for (const count of [1, 2, 3]) {
    await button('Fotoğraf çek').click();
    await expect.element(button(`Bitti (${count})`)).toBeVisible();
  }
  await expect.element(screen.getByText('Hangi taraf? Düğmeye basın.')).toBeVisible();
  onTestFinished(() => page.viewport(360, 740));
  await page.viewport(740, 360);
  await expect.element(button('Fotoğraf çek')).toBeInViewport({ ratio: 1 });
  await button('Sil').dblClick();
  await expect.element(button('Bitti (2)')).toBeVisible();
  await button('Ön').dblClick();
  await expect.element(screen.getByText('Taraf seçin').first()).toBeVisible();
});
