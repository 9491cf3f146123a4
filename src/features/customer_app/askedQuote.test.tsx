import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { startApp } from '~/testing/app';
// Their code is there before the test begins to wait for it.
import '~/features/quick_intake/presentation/QuickIntakeScreen';
import '~/features/quotes/presentation/QuoteRequestDetailScreen';
import '~/features/quotes/presentation/QuoteRequestsScreen';
import './quotes/presentation/NewQuoteScreen';
import './quotes/presentation/QuoteDetailScreen';

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

const photograph = () => URL.createObjectURL(new Blob(['rot'], { type: 'image/jpeg' }));

test('a customer asks, a workshop offers, the customer accepts, and the workshop takes the vehicle in', async () => {
  const { router, world, phone } = await startApp({ as: 'owner', customer: 1, mode: 'customer' });
  phone.pictures.push(photograph(), photograph(), photograph());
  await button(/^Teklif al/).click();
  await button(/^Ne yaptıracaksın/).click();
  await button('Mekanik Servis').click();
  await page.getByLabelText('Derdini anlat').fill('Yokuşta çekişten düşüyor, duman atıyor.');
  await button('Fotoğraf ekle').click();
  await button(/^Galeriden seç/).click();
  await page.getByLabelText('Plaka').fill('34 TKL 61');
  await page.getByRole('checkbox', { name: 'Aydınlatma metnini okudum.' }).click();
  await button('Talebi gönder').click();
  await expect.element(page.getByText(/^Henüz teklif gelmedi/)).toBeVisible();
  const asked = router.current!.path;

  router.go('/quote-requests');
  // The newest stands first; of its plate the workshop sees no more than the province.
  await page
    .getByRole('button', { name: /^Mekanik Servis .*34 \*\*\* \*\*\*/ })
    .first()
    .click();
  await expect.element(page.getByText('Yokuşta çekişten düşüyor, duman atıyor.')).toBeVisible();
  await button('Teklif ver').click();
  await page.getByLabelText('Tutar (KDV dahil, ₺)').fill('4.750');
  await page.getByLabelText('Teslim süresi').fill('1');
  await button('Yarın 09:00').click();
  await button('Teklifi gönder').click();
  await expect.element(page.getByText('₺4.750')).toBeVisible();
  const offered = router.current!.path;

  router.go(asked);
  await button('Bu teklifi seç').click();
  await button('Seç').click();
  await expect.element(page.getByText('Seçtiğin işletme: Aydın Oto Servis')).toBeVisible();

  router.go(offered);
  await expect.element(page.getByText('Müşteri teklifinizi kabul etti')).toBeVisible();
  await button('İş emri aç').click();
  await expect.element(page.getByText(/^Kayıtlı müşteri: Zeynep Arslan/)).toBeVisible();
  await button('Kaydet ve iş emri aç').click();
  await expect.element(page.getByText('İş emri açıldı: 34 TKL 61')).toBeVisible();
  router.back();
  await expect.element(button('İş emri açıldı · Aç')).toBeVisible();
  const { vehicle_id } = world.serviceOrders.at(-1)!;
  expect(world.vehicles.find(({ id }) => id === vehicle_id)?.plate_display).toBe('34 TKL 61');
});
