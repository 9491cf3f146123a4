/*
 * Walks through the devices screen as owner and as manager: an order that succeeds, one that the
 * server refuses, and who gets to see which part. The results are checked on the screen and, where
 * it matters, in the demo world behind it.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

test('the owner orders from the catalogue; an unreadable quantity is one piece', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/devices' });
  await expect.element(screen.getByText('Tablet standı × 2')).toBeVisible();
  // Matched by its beginning, since the tile is one button whose name also holds the description
  // and the offer.
  await screen.getByRole('button', { name: /^Kart POS terminali/ }).click();
  await expect.element(screen.getByText(/başvurunuz iletilecektir\.$/)).toBeVisible();
  // Less than one piece cannot be ordered, so -3 is filed as 1, as the new row and the stored
  // order both show.
  await screen.getByRole('textbox', { name: 'Adet' }).fill('-3');
  await screen.getByRole('textbox', { name: 'Teslim Alacak Kişi' }).fill(' Kemal Aydın ');
  await screen.getByRole('button', { name: 'Siparişi Oluştur' }).click();
  await expect.element(screen.getByText('Kart POS terminali siparişi oluşturuldu.')).toBeVisible();
  await expect.element(screen.getByText('Kart POS terminali × 1')).toBeVisible();
  // The recipient arrives without the spaces around it, and the untouched note is stored as null.
  expect(world.hardwareOrders[0]).toMatchObject({ quantity: 1, shipping_name: 'Kemal Aydın', note: null });
});

test('a refused order says why', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/devices' });
  await screen.getByRole('button', { name: /^Etiket yazıcısı/ }).click();
  // The recipient is left empty. The form lets that through, so the refusal and its reason come
  // from the request.
  await screen.getByRole('button', { name: 'Siparişi Oluştur' }).click();
  await expect.element(screen.getByText(/^Sipariş oluşturulamadı\. .*zorunludur/)).toBeVisible();
});

test('only the owner sees them, and only some workshops the catalogue', async () => {
  const manager = await startApp({ as: 'manager', at: '/devices' });
  await expect.element(manager.screen.getByText('Bu bölüm işletme sahibine özeldir')).toBeVisible();
  // Waits until the app has settled; an earlier look at the requests could miss one still to come.
  await manager.atRest();
  expect(manager.world.requests.filter(({ path }) => path.includes('hardware'))).toEqual([]);
  // Gone before the second app starts, so its texts cannot be found in place of the new ones.
  manager.screen.unmount();

  const world = demoWorld();
  world.devices = [];
  // Without capabilities the workshop may not order, which removes the catalogue and shortens the
  // text for no devices.
  for (const business of world.businesses) business.platform_capabilities = {};
  const { screen } = await startApp({ as: 'owner', at: '/devices', world });
  await expect.element(screen.getByText('Henüz kayıtlı cihazınız yok.', { exact: true })).toBeVisible();
  await expect.element(screen.getByText('Donanım Kataloğu')).not.toBeInTheDocument();
});
