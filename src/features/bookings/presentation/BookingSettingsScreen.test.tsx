import { expect, test } from 'vitest';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { startApp } from '~/testing/app';
// Its code is there before the first test begins to wait for it.
import './BookingSettingsScreen';

type App = Awaited<ReturnType<typeof startApp>>;

const press = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();
const sent = ({ world }: App) => world.requests.findLast(({ method }) => method !== 'GET')!;
const question = ({ screen }: App, name: string) => screen.getByRole('region', { name });

test('hours are picked, closed days added and removed meanwhile, and all of it is saved', async () => {
  const app = await startApp({ as: 'owner', at: '/bookings' });
  const { screen, world } = app;
  await press(app, 'Takvim ayarları');
  const saturday = question(app, 'Cumartesi');
  await saturday.getByRole('button', { name: '13:00' }).click();
  await screen.getByRole('region', { name: 'Saat' }).getByRole('button', { name: '14' }).click();
  await screen.getByRole('region', { name: 'Dakika' }).getByRole('button', { name: '30' }).click();
  await press(app, 'Seç');
  await saturday.getByRole('button', { name: 'Aralık ekle' }).click();
  await press(app, 'Kaydet');
  await expect.element(screen.getByText('Cumartesi: açılış saati kapanıştan önce olmalı.')).toBeVisible();
  await saturday.getByRole('button', { name: 'Aralığı sil' }).last().click();

  await press(app, 'Kapalı gün ekle');
  await expect.element(screen.getByText('Tarih seçin.')).toBeVisible();
  await press(app, 'Tarih seç');
  await press(app, FormatUtils.longDate(IstanbulTime.today()));
  await press(app, 'Seç');
  await press(app, 'Kapalı gün ekle');
  await expect.element(screen.getByText('Kapalı gün eklendi.')).toBeVisible();
  await expect.poll(() => screen.getByRole('button', { name: 'Kaldır' }).elements().length).toBe(2);
  await expect.element(screen.getByText('Dükkân kapalı · Kapalı günler ekranından yönetilir')).toBeVisible();
  await expect.element(screen.getByText('Stok sayımı · Yalnız randevu takvimi kapalı')).toBeVisible();
  await screen.getByRole('button', { name: 'Kaldır' }).first().click();
  await expect.poll(() => world.bookingClosures.length).toBe(1);

  await press(app, 'Kaydet');
  await expect.element(screen.getByText(/^Takvim ayarları kaydedildi/)).toBeVisible();
  expect(sent(app).body).toMatchObject({ weekly_hours: { 5: [['09:00', '14:30']] } });
});

test('a refusal stands above the button; closing the calendar tells of those who still come', async () => {
  const app = await startApp({ as: 'owner', at: '/booking-settings' });
  const { screen, network } = app;
  await expect.element(question(app, 'Salı')).toBeVisible();
  network.down = true;
  await press(app, 'Çalışma saatlerinden doldur');
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  network.down = false;
  await press(app, 'Çalışma saatlerinden doldur');
  await expect.element(question(app, 'Salı').getByRole('button', { name: '18:30' })).toBeVisible();
  await screen.getByRole('switch').click();
  network.intercept = ({ method }) =>
    method === 'PUT' ? Response.json({ message: 'Takvim şu an değiştirilemiyor.' }, { status: 422 }) : undefined;
  await press(app, 'Kaydet');
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Takvim şu an değiştirilemiyor.');
  network.intercept = undefined;
  await press(app, 'Kaydet');
  await expect.element(screen.getByText(/^Takvimi kapatmak mevcut \d randevuyu iptal etmez/)).toBeVisible();
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();
});

test('who answers by hand is offered only what leaves time for it', async () => {
  const app = await startApp({ as: 'owner', at: '/booking-settings' });
  const { screen } = app;
  const lead = question(app, 'En erken kaç saat sonrasına randevu verilsin?').getByRole('button');
  await lead.click();
  await expect.element(screen.getByRole('button', { name: '1 saat', exact: true }).last()).toBeDisabled();
  await press(app, '2 saat');
  await screen.getByRole('radio', { name: /hemen kesinleşsin/ }).click();
  await expect.element(question(app, 'Onay süresi')).not.toBeInTheDocument();
  await expect.element(lead).toHaveTextContent('2 saat');
});

test('who may see bookings but not the settings is told which right is missing', async () => {
  const { screen, world, atRest } = await startApp({ as: 'manager', at: '/booking-settings' });
  await expect.element(screen.getByText(/«Takvim ve müsaitlik» yetkisi gerekir/)).toBeVisible();
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('booking-'))).toEqual([]);
});
