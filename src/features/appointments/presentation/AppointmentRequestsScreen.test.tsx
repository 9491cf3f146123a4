import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './AppointmentRequestsScreen';

/** With one request, from the beginning: the dashboard reads them as well. */
async function openRequest() {
  const world = demoWorld();
  const request = world.appointmentRequests.find(({ id }) => id === 21)!;
  world.appointmentRequests = [request];
  return { request, ...(await startApp({ as: 'owner', at: '/appointment-requests', world })) };
}

test('a request is answered with a price and a time, then won', async () => {
  const { screen, request, world, network } = await openRequest();
  await screen.getByRole('button', { name: 'Fiyat ve saat ver' }).click();
  const sheet = screen.getByRole('dialog', { name: 'Fiyat ve saat ver' });
  const send = sheet.getByRole('button', { name: 'Müşteriye gönder' });
  await send.click();
  await expect.element(sheet.getByText('Değişiklik yok.')).toBeVisible();
  const amount = sheet.getByRole('textbox', { name: /^Tutar/ });
  await amount.fill('yedi bin');
  await send.click();
  await expect.element(sheet.getByText('Tutarı rakamla yazın.')).toBeVisible();
  await amount.fill('7.500');
  await sheet.getByRole('button', { name: 'Yarın 14:00' }).click();
  network.intercept = ({ method }) => (method === 'PUT' ? Response.json({}, { status: 500 }) : undefined);
  await send.click();
  await expect.element(screen.getByText(/^Sunucuda geçici bir hata var/)).toBeVisible();
  network.intercept = undefined;

  // What was written is still there.
  await send.click();
  await expect.element(screen.getByText('Kaydedildi. Müşteriye e-postayla bildirilecek.')).toBeVisible();
  await expect.element(screen.getByText('₺7.500 (KDV dahil)')).toBeVisible();
  expect(request).toMatchObject({ quoted_amount: 7500, status: 'contacted' });

  await screen.getByRole('button', { name: 'Kazanıldı' }).dblClick();
  await expect.element(screen.getByText('Tebrikler! Kazanım raporuna işlendi.')).toBeVisible();
  expect(request.status).toBe('won');
  expect(world.requests.filter(({ method }) => method === 'PUT')).toHaveLength(2);
});

test('a colleague who was faster is not undone', async () => {
  const { screen, request } = await openRequest();
  const called = screen.getByRole('button', { name: 'Arandı' });
  await expect.element(called).toBeVisible();
  // Not before the tap lands: the page may read the list anew at any time.
  const bePassed = () => {
    request.status = 'won';
  };
  addEventListener('click', bePassed, { capture: true, once: true });
  await called.click();
  await expect.element(screen.getByText('Durum bu arada değişti: Kazanıldı')).toBeVisible();
  expect(request.status).toBe('won');
});
