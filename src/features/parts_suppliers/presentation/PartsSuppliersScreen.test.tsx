import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { supplierCartProvider } from '../supplierCartProvider';
import './PartsSuppliersScreen';
import './SupplierDetailScreen';
import './SupplierCartScreen';
import './SupplierOrderDetailScreen';

test('from the settings to an order: searched, compared, sent once although the reply was lost', async () => {
  const { screen, world, network, router } = await startApp({ as: 'employee', at: '/settings' });
  await screen.getByRole('button', { name: 'Parçacılar' }).click();
  const search = screen.getByRole('textbox', { name: 'Parça no ya da parça adı' });
  await search.fill('b');
  await screen.getByRole('button', { name: 'Ara', exact: true }).first().click();
  await expect.element(screen.getByText('Aramak için en az 2 karakter yazın.')).toBeVisible();
  await search.fill(' FR-1000 ');
  network.intercept = ({ url }) => (url.includes('/search') ? Response.json({}, { status: 500 }) : undefined);
  await screen.getByRole('button', { name: 'Ara', exact: true }).first().click();
  await expect.element(screen.getByText(/^Sunucuda geçici bir hata var/)).toBeVisible();
  network.intercept = undefined;
  await screen.getByRole('button', { name: 'Ara', exact: true }).first().click();
  await expect.element(screen.getByText(/^En uygun: 1\.069,50 TL — Yıldız Fren/)).toBeVisible();
  await screen.getByRole('button', { name: /^Yıldız Fren ve Süspansiyon 4,8 km/ }).click();

  await screen.getByRole('button', { name: 'Artır' }).first().click();
  await screen.getByRole('button', { name: 'Talep listesine ekle' }).first().click();
  await screen.getByRole('button', { name: 'Talep listesi (1 kalem)' }).click();
  await screen.getByRole('button', { name: 'Gelince nakit' }).click();
  await screen.getByRole('textbox', { name: /^Parçacıya not/ }).fill('Akşam alırız.');
  network.deaf = true;
  await screen.getByRole('button', { name: 'Hazırlat' }).click();
  await expect.element(screen.getByRole('alert').getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  network.deaf = false;

  // Whoever leaves the list and comes back goes on with the same request.
  router.back();
  await screen.getByRole('button', { name: 'Talep listesi (1 kalem)' }).click();
  await screen.getByRole('button', { name: 'Hazırlat' }).click();
  await expect.element(screen.getByText('Not: Akşam alırız.')).toBeVisible();
  await expect.element(screen.getByText('2.139 TL').first()).toBeVisible();
  expect(world.supplierOrders.filter(({ note }) => note === 'Akşam alırız.').length).toBe(1);
});

test('a double tap puts one piece on the request list', async () => {
  const { screen, container, router, network } = await startApp({ as: 'owner', at: '/settings' });
  // By then, nobody takes the tap for one that was meant for the page before.
  network.intercept = () => new Promise((resolve) => setTimeout(resolve, 400));
  void router.push('/parts-suppliers/1');
  await screen.getByRole('button', { name: 'Talep listesine ekle' }).first().dblClick();
  expect(container.read(supplierCartProvider)).toMatchObject([{ quantity: 1 }]);
});

test('who may not order sees the prices, and nothing to order with', async () => {
  const { screen, router } = await startApp({ as: 'accounting', at: '/parts-suppliers/1' });
  await expect.element(screen.getByText(/«Araç kaydı ve fotoğraf» yetkisi gerekir/)).toBeVisible();
  await expect.element(screen.getByText(/^Stok: \d+$/).first()).toBeVisible();
  await expect.element(screen.getByRole('button', { name: /Talep listesi/ })).not.toBeInTheDocument();
  router.go('/parts-suppliers/cart');
  await expect.element(screen.getByText(/«Araç kaydı ve fotoğraf» yetkisi gerekir/)).toBeVisible();
});

test('a supplier that does not exist is told of once', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/parts-suppliers/999' });
  await expect.element(screen.getByText('Parçacı bulunamadı.')).toBeVisible();
});
