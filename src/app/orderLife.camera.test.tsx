import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import { installPlatform } from '~/platform';
import { browserCameraAvailable, openBrowserCamera } from '~/platform/openBrowserCamera';
import { openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { startApp } from '~/testing/app';
import { drawPlate } from '~/testing/drawPlate';

test("a car that nobody knows is scanned, taken in, repaired with its owner's consent, and handed back", async () => {
  await commands.playFilm([await drawPlate('34 EFE 55')]);
  const { screen, world, router } = await startApp({ as: 'owner', at: '/orders' });
  installPlatform({
    openCamera: openBrowserCamera,
    cameraAvailable: browserCameraAvailable,
    openTextRecognizer: openBrowserTextRecognizer,
  });
  const before = [world.customers, world.vehicles, world.serviceOrders].map(({ length }) => length);
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  const type = (label: string, text: string) => screen.getByLabelText(label, { exact: true }).fill(text);
  const more = async (name: RegExp) => {
    await press('Diğer işlemler');
    await screen.getByRole('dialog').getByRole('button', { name }).click();
  };

  await press('Yeni İş Emri');
  await screen.getByRole('button', { name: 'Bu plakayı kullan' }).click({ timeout: 25_000 });
  await type('Telefon', '0532 000 11 22');
  await type('Müşteri adı', 'Efe Kaya');
  await screen.getByRole('checkbox', { name: 'KVKK bilgilendirme onayı alındı' }).click();
  await press('Kaydet ve iş emri aç');
  await expect.element(screen.getByText('Müşteriye takip linki gönderin')).toBeVisible();
  const order = world.serviceOrders.at(-1)!;

  await press('Durum Güncelle');
  await press('Kontrol Ediliyor');
  await press('Hayır');
  await press('Kalemler');
  await type('Kalem adı', 'Balata değişimi');
  await type('Birim fiyat (TL)', '1.250');
  await press('Ekle');
  await press('Başlat');
  await press('Tamamla');
  router.back();

  await more(/^Onaylar/);
  await type('Kalem 1 *', 'Disk taşlama');
  await type('Tutar (TL) *', '900');
  await press('Onay Talebi Oluştur');
  await press('Sonra');
  await press('Telefon Onayı');
  await press('Onayı Kaydet');
  await expect.element(screen.getByText('Telefonla Onaylandı')).toBeVisible();
  router.back();

  await more(/^Teslim Et/);
  await expect.element(screen.getByText('Kalan ödeme: ₺1.250')).toBeVisible();
  await expect.element(screen.getByLabelText('Teslim Alan Ad Soyad *')).toHaveValue('Efe Kaya');
  await press('Teslim Edildi olarak işaretle');
  await press('Hayır');
  await expect.element(screen.getByText('Teslim Bilgisi')).toBeVisible();
  router.back();
  await expect.element(screen.getByText('Bugün Teslim')).toBeVisible();
  await expect.element(screen.getByText('34 EFE 55')).not.toBeInTheDocument();

  expect(order).toMatchObject({ status: 'delivered', labor_amount: 1250, delivered_to_name: 'Efe Kaya' });
  expect(order.stages.map(({ status }) => status)).toEqual(['received', 'inspection', 'delivered']);
  const after = [world.customers, world.vehicles, world.serviceOrders].map(({ length }) => length);
  expect(after).toEqual(before.map((count) => count + 1));
}, 90_000);
