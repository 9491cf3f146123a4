/*
 * Drives the parts page of one order in the running app, then compares what the page shows with
 * what the demo world holds. The helper prepares the world, opens the page and hands back its
 * handles. Tests and backend share that world, so a test can alter a record behind the page's back
 * and can read there what a click has written.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import type { DEMO_USERS } from '~/testing/session';
import { demoWorld } from '../../../../backend/world';

async function openParts({ as = 'owner', categories }: { as?: keyof typeof DEMO_USERS; categories?: string[] } = {}) {
  const world = demoWorld();
  if (categories) world.businesses[0]!.categories = categories;
  const order = world.serviceOrders.find(({ status }) => status === 'received')!;
  // A function, not a list: the records are filtered afresh at each call, so parts added later are
  // seen.
  const parts = () => world.orderParts.filter(({ service_order_id }) => service_order_id === order.id);
  const [part] = parts();
  // One part is left in the whole world, so "İptal" means a single tile and a new part stands at
  // index 1.
  world.orderParts = [part!];
  const app = await startApp({ as, at: `/orders/${order.id}/parts`, world });
  const { screen } = app;
  await expect.element(screen.getByText('Parça Listesi')).toBeVisible();
  return { ...app, part: part!, parts, button: (name: string) => screen.getByRole('button', { name }) };
}

test('a part is recorded once, with its prices: what is none is refused', async () => {
  const { screen, parts, button } = await openParts();
  await button('Parça Ekle').click();
  await expect.element(screen.getByText('Parça adı girin.')).toBeVisible();
  await screen.getByLabelText('Parça adı').fill('Akü');
  await screen.getByLabelText('Alış fiyatı (TL)').fill('2.500,50');
  await screen.getByLabelText('Satış fiyatı (TL)').fill('üç bin');
  await button('Parça Ekle').click();
  await expect.element(screen.getByText('Geçerli bir tutar girin')).toBeVisible();
  // A currency sign and spaces are accepted: "₺ 3 000" is stored as 3000, while words such as "üç
  // bin" are refused.
  await screen.getByLabelText('Satış fiyatı (TL)').fill('₺ 3 000');
  await button('Parça Ekle').dblClick();
  await expect.element(screen.getByText('Parça kaydedildi.')).toBeVisible();
  await expect.element(screen.getByText('Alış: ₺2.500,50 · Satış: ₺3.000')).toBeVisible();
  await expect.element(screen.getByLabelText('Satış fiyatı (TL)')).toHaveValue('');
  // An array in toMatchObject must match in length too, so a second record from the double click
  // would fail here. The quantity of 1 was never typed.
  expect(parts().slice(1)).toMatchObject([{ name: 'Akü', purchase_price: 2500.5, sale_price: 3000, quantity: 1 }]);
});

test('a part moves on, but not back from where a colleague has brought it', async () => {
  const { screen, part, button } = await openParts();
  await button('İlerlet: Sipariş Verildi').click();
  await expect.element(button('İlerlet: Tedarikçide')).toBeVisible();
  // The page is not told of this, so the cancel below starts from an outdated status and has to be
  // refused.
  part.status = 'arrived';
  await button('İptal').click();
  await expect.element(screen.getByText('Durum bu arada değişti: Geldi')).toBeVisible();
  await button('İlerlet: Takıldı').click();
  await expect.element(screen.getByText('Takıldı')).toBeVisible();
  await expect.element(button('İptal')).not.toBeInTheDocument();
  expect(part.status).toBe('installed');
});

test('trades without parts may still read them', async () => {
  const { screen, router, button } = await openParts({ categories: ['jant'] });
  await expect.element(screen.getByText('Kârlılık')).toBeVisible();
  await expect.element(screen.getByLabelText('Parça adı')).not.toBeInTheDocument();
  await expect.element(button('İptal')).not.toBeInTheDocument();
  await button('Parça modülü mesleklerinizde kapalı').click();
  expect(router.current?.path).toBe('/settings/trades');
});

test('what a part costs the workshop is for those who see amounts', async () => {
  const { screen } = await openParts({ as: 'employee' });
  await expect.element(screen.getByLabelText('Satış fiyatı (TL)')).toBeVisible();
  // Absence proves something only on a loaded page, hence the wait for the sale price field first.
  expect(screen.container).not.toHaveTextContent(/Alış|Kârlılık/);
});
