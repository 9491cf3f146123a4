import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('a price is found, changed and shown, with the search as it was', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/settings/work-prices' });
  await screen.getByRole('textbox', { name: 'Kalem ara' }).fill('DİSK');
  await screen.getByRole('button', { name: /^Ön disk ve balata/ }).click();
  const price = screen.getByRole('textbox', { name: 'Fiyat (TL)' });
  const save = screen.getByRole('button', { name: 'Kaydet' });
  await price.fill('12,345');
  await save.click();
  await expect.element(screen.getByText(/^Fiyat geçerli bir sayı/)).toBeVisible();
  await price.fill('1.350');
  await save.click();
  await expect.element(screen.getByText('1 kalem kaydedildi.')).toBeVisible();
  await expect.element(screen.getByText('1.350 TL')).toBeVisible();
  await expect.element(screen.getByText('Periyodik bakım')).not.toBeInTheDocument();
  expect(world.workCatalog.find(({ id }) => id === 6)).toMatchObject({ business_price: 1350, is_hidden: false });
});

test('who may not see amounts asks for none', async () => {
  const { screen, world, atRest } = await startApp({ as: 'employee', at: '/settings/work-prices' });
  await expect.element(screen.getByText('Bu bölümü «Tutarları görme» yetkisi olanlar görür.')).toBeVisible();
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('price-list'))).toEqual([]);
});
