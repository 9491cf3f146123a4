import { expect, test } from 'vitest';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/** Delivered weeks ago and still owed for. */
const OVERDUE = /^34 KLM 482 — /;

const tap = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).first().click();
const sent = ({ world }: App) => world.requests.findLast(({ method }) => method !== 'GET')!;

test('a new date leaves the state of the collection as it is, and the other date as a colleague has set it; his is told once', async () => {
  const world = demoWorld();
  for (const order of world.serviceOrders) order.collection_status = 'promised';
  const app = await startApp({ as: 'owner', at: '/collections', world });
  await expect.element(app.screen.getByText(OVERDUE).first()).toBeVisible();
  await tap(app, 'Vade Düzenle');
  await expect.element(app.screen.getByRole('dialog').getByText('Söz Alındı')).toBeVisible();
  await app.screen.getByRole('button', { name: 'Söz verilen: -' }).click();
  await tap(app, FormatUtils.longDate(IstanbulTime.today()));
  for (const order of world.serviceOrders) {
    Object.assign(order, { due_date: '2020-02-03', promised_payment_date: '2020-02-04' });
  }
  await tap(app, 'Kaydet');
  await expect.element(app.screen.getByText(/^Bu arada değişti: Söz verilen «04\.02\.2020»/)).toBeVisible();
  await tap(app, 'Kaydet');
  await expect.element(app.screen.getByText('Tahsilat bilgisi güncellendi.')).toBeVisible();
  expect(sent(app).body).toMatchObject({ collection_status: 'promised', promised_payment_date: expect.any(String) });
  await expect.element(app.screen.getByText(/^Vade: 03\.02\.2020 .* · Söz: (?!04\.02\.2020)/)).toBeVisible();
});

test('a debt that has changed is settled only once the member has been told', async () => {
  const app = await startApp({ as: 'owner', at: '/collections' });
  const { screen, world } = app;
  const order = world.serviceOrders.find(({ id }) => id === 100)!;
  await tap(app, 'Vade Düzenle');
  await expect.element(screen.getByText('Kalan: ₺4.600')).toBeVisible();
  await screen.getByRole('button', { name: /^Tahsilat durumu/ }).click();
  await screen.getByText('Tahsil Edildi').click();
  order.labor_amount += 500;
  await tap(app, 'Kaydet');
  await expect.element(screen.getByText(/^Bu arada değişti: Kalan «₺5\.100»\./)).toBeVisible();
  await expect.element(screen.getByText('Tahsil edilen: ₺5.100')).toBeVisible();
  expect(order.payment_status).not.toBe('paid');
  await tap(app, 'Kaydet');
  await expect.element(screen.getByText('Tahsilat bilgisi güncellendi.')).toBeVisible();
  expect(order.payment_status).toBe('paid');
});

test('a reminder whose reply was lost is counted once; the text of the next is passed on', async () => {
  const app = await startApp({ as: 'owner', at: '/collections' });
  const { screen, phone } = app;
  await expect.element(screen.getByText(OVERDUE).first()).toBeVisible();
  app.network.deaf = true;
  await tap(app, 'Hatırlat');
  await expect.element(screen.getByText(/^İnternet bağlantısı yok. Bağlantınızı/).last()).toBeVisible();
  app.network.deaf = false;
  await tap(app, 'Hatırlat');
  await expect.element(screen.getByText('Hatırlatma kaydedildi, ama hazır mesaj gelmedi.')).toBeVisible();
  await expect.element(screen.getByText(/ · 1 hatırlatma$/)).toBeVisible();

  await tap(app, 'Hatırlat');
  await expect.element(screen.getByText('Toplam 2 hatırlatma kaydedildi.')).toBeVisible();
  await tap(app, 'WhatsApp');
  await expect.poll(() => phone.launched).toHaveLength(1);
  expect(new URL(phone.launched[0]!).pathname).toBe('/');
  await tap(app, 'Hatırlat');
  await tap(app, 'Kopyala');
  await expect.element(screen.getByText('Mesaj panoya kopyalandı.')).toBeVisible();
  expect(phone.copied).toEqual([new URL(phone.launched[0]!).searchParams.get('text')]);
});

test('a reminder does not ask for what a colleague has taken since it was written', async () => {
  const app = await startApp({ as: 'owner', at: '/collections' });
  const { screen, phone, world } = app;
  await expect.element(screen.getByText(OVERDUE).first()).toBeVisible();
  await tap(app, 'Hatırlat');
  await expect.element(screen.getByText('Toplam 1 hatırlatma kaydedildi.')).toBeVisible();
  const order = world.serviceOrders.find(({ reminder_count }) => reminder_count === 1)!;
  order.paid_amount += 100;
  for (const name of ['WhatsApp', 'Kopyala']) {
    await tap(app, name);
    await expect.element(screen.getByText(/^Kalan tutar bu arada değişti: /)).toBeVisible();
  }
  await tap(app, 'Kapat');
  await tap(app, 'Hatırlat');
  await expect.element(screen.getByText('Toplam 2 hatırlatma kaydedildi.')).toBeVisible();
  expect([phone.launched, phone.copied]).toEqual([[], []]);
  await tap(app, 'WhatsApp');
  await expect.poll(() => phone.launched).toHaveLength(1);
});

test('who may see them is up to the server', async () => {
  const { screen } = await startApp({ as: 'employee', at: '/collections' });
  await expect.element(screen.getByText('Bu işlem için yetkiniz yok.')).toBeVisible();
});
