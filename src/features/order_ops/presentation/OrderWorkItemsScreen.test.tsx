/*
 * Exercises the priced work of an order from the catalogue to the labour amount, including prices,
 * rights, measurements and saves that fail or finish late. Each test opens the page on an order in
 * progress and judges by the screen, by the records of the demo world, or by the list of write
 * requests. That list also reveals writes that should not have happened. Several tests hold a
 * request at a gate to do something else while it is under way.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { restartApp, startApp } from '~/testing/app';
import type { DEMO_USERS } from '~/testing/session';
import { demoWorld } from '../../../../backend/world';

async function openWork(as: keyof typeof DEMO_USERS = 'owner', measurements: object[] = []) {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status }) => status === 'in_progress')!;
  const item = world.workItems.find(({ service_order_id }) => service_order_id === order.id)!;
  // Replaces whatever the demo line had measured, so each test knows exactly what is stored before
  // the sheet is opened.
  Object.assign(item, { measurements });
  const app = await startApp({ as, at: `/orders/${order.id}/work-items`, world });
  const { screen } = app;
  // Exact, because the page title "İş Kalemleri" contains the same letters.
  await expect.element(screen.getByText('Kalemler', { exact: true })).toBeVisible();
  // Bodies of everything but reads, in the order of arrival. A write without a body appears as
  // undefined.
  const writes = () => world.requests.filter(({ method }) => method !== 'GET').map(({ body }) => body);
  return { ...app, order, item, writes, button: (name: string) => screen.getByRole('button', { name, exact: true }) };
}

test('a line from the catalogue is added once, at the price that was typed', async () => {
  const { screen, order, writes, button } = await openWork();
  const name = screen.getByLabelText('Kalem adı');
  const price = screen.getByLabelText('Birim fiyat (TL)');
  await button('Ekle').click();
  await expect.element(screen.getByText('Kalem adı yazın.')).toBeVisible();
  await expect.element(name).toHaveFocus();

  await userEvent.type(name, 'triger{Enter}');
  await expect.element(screen.getByLabelText('Adet')).toHaveFocus();
  await expect.element(name).toHaveValue('Triger seti değişimi');
  await expect.element(price).toHaveValue('3800');
  // The dot groups thousands here: "1.250" is 1250, not one and a quarter. The comma in "2,5"
  // below is the decimal sign.
  await price.fill('1.250');
  // Chosen once more, the work leaves alone what was agreed for it.
  await userEvent.fill(name, 'triger');
  await userEvent.type(name, '{Enter}');
  await expect.element(name).toHaveValue('Triger seti değişimi');
  await expect.element(price).toHaveValue('1.250');
  await screen.getByLabelText('Adet').fill('2,5');
  const before = order.labor_amount;
  await button('Ekle').dblClick();
  await expect.element(screen.getByText('Triger seti değişimi × 2.5')).toBeVisible();
  await expect.element(screen.getByText('İşçilik tutarı', { exact: true })).toBeVisible();
  await expect.element(name).toHaveValue('');
  await expect.element(name).toHaveFocus();
  // 2.5 × 1250 = 3125 on top of what the order already came to.
  expect(order.labor_amount).toBe(before + 3125);
  // Two writes in all, in this order: the new line, then one without a body. A double click that
  // counted twice would make the list longer.
  expect(writes()).toMatchObject([{ work_catalog_item_id: 7, quantity: 2.5, unit_price: 1250 }, undefined]);
});

test('a proposed price goes with its work', async () => {
  const { screen } = await openWork();
  const name = screen.getByLabelText('Kalem adı');
  const price = screen.getByLabelText('Birim fiyat (TL)');
  const choose = async (typed: string) => {
    await userEvent.fill(name, typed);
    await userEvent.type(name, '{Enter}');
  };
  await choose('ön disk');
  await expect.element(price).toHaveValue('1200');
  // The 1200 was proposed and not typed, so choosing other work may replace it.
  await choose('yağ ve');
  await expect.element(price).toHaveValue('750');
  // Words put into the chosen name leave its price standing, whereas a name for different work
  // empties the field.
  await name.fill('Yağ (dizel) ve filtre değişimi');
  await expect.element(price).toHaveValue('750');
  await name.fill('Cam filmi');
  await expect.element(price).toHaveValue('');
});

test('what is typed outlives a failure, and what is typed meanwhile outlives a success', async () => {
  const { screen, network, button } = await openWork();
  const name = screen.getByLabelText('Kalem adı');
  network.down = true;
  await name.fill('Yol testi');
  await button('Ekle').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  await expect.element(name).toHaveValue('Yol testi');

  network.down = false;
  // Resolves to undefined, which lets the held request go on to the backend. The cast is there
  // because the gate never yields a response of its own.
  const gate = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => (method === 'POST' ? (gate.promise as unknown as Promise<Response>) : undefined);
  await button('Ekle').click();
  // Typed while the first line is still being saved. The success must not clear it, although it
  // does clear a form that was left alone.
  await name.fill('Rot ayarı');
  gate.resolve(undefined);
  await expect.element(screen.getByRole('listitem').last()).toHaveTextContent(/^Yol testi/);
  await expect.element(name).toHaveValue('Rot ayarı');
});

test('a line that is cancelled as the page closes still leaves the labour amount', async () => {
  const { order, network, router, button } = await openWork();
  // Makes sure that the zero at the end is a change and not the starting value.
  expect(order.labor_amount).toBeGreaterThan(0);
  const gate = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => (method === 'PUT' ? (gate.promise as unknown as Promise<Response>) : undefined);
  await button('İptal').click();
  // The page is left while the cancellation still waits at the gate, so the labour amount has to
  // be brought up to date without the page.
  router.go('/settings');
  gate.resolve(undefined);
  await expect.poll(() => order.labor_amount).toBe(0);
});

test('an amount that is entered by hand is left alone, also after the phone has ended the app', async () => {
  const app = await openWork();
  const { screen, order } = app;
  const before = order.labor_amount;
  await screen.getByRole('switch', { name: 'Toplamı elle gireceğim' }).click();
  // Searches through page and not through the screen of the first app, so the same helper serves
  // after the restart.
  const add = async (name: string) => {
    await page.getByLabelText('Kalem adı').fill(name);
    await page.getByLabelText('Birim fiyat (TL)').fill('250');
    await page.getByRole('button', { name: 'Ekle', exact: true }).click();
    await expect.element(page.getByRole('listitem').last()).toHaveTextContent(name);
  };
  await add('Yol testi');
  const again = await restartApp(app, { as: 'owner' });
  await expect.element(page.getByRole('switch', { name: 'Toplamı elle gireceğim' })).toBeChecked();
  await add('Rot ayarı');
  // That nothing was written can be told only once the app has finished its work; an earlier look
  // could miss a late write.
  await again.atRest();
  expect(order.labor_amount).toBe(before);
});

test('without the rights there are no amounts, and nothing writes the labour amount', async () => {
  const { screen, writes, button } = await openWork('employee');
  expect(screen.container).not.toHaveTextContent(/₺|Toplam|Birim fiyat/);
  await button('Tamamla').click();
  await expect.element(screen.getByText('Tamamlandı')).toBeVisible();
  // Compared in full: finishing a line sends its status and nothing else, so no write of the
  // labour amount follows.
  expect(writes()).toEqual([{ status: 'done' }]);
});

test('measurements stay in their sheet until they are saved, beside those of a colleague', async () => {
  const { screen, item, network, button } = await openWork();
  await button('Ölçümler').click();
  await screen.getByLabelText('Akü voltajı (volt)').fill('12,4');
  await screen.getByRole('switch', { name: 'Müşteriye göster' }).last().click();
  const current = screen.getByLabelText('Şarj akımı (amper)');
  // Two commas make no number. The sheet stays open with the message and can be corrected.
  await current.fill('1,2,3');
  await button('Kaydet').click();
  await expect.element(screen.getByText('Geçerli bir sayı girin')).toBeVisible();
  await current.fill('1,2');
  // A colleague saves another measurement while the sheet is open. Writing back only what the
  // sheet knew would erase it.
  item.measurements = [{ code: 'kompresyon', value: 150, share: true }];
  network.down = true;
  await button('Kaydet').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  network.down = false;
  // Saved again without retyping: the failed attempt has kept both entries in the sheet.
  await button('Kaydet').click();
  await expect.element(screen.getByText('Ölçümler kaydedildi.')).toBeVisible();
  await expect.element(screen.getByText(/ · 3 ölçüm$/)).toBeVisible();
  // The colleague's value comes first and keeps its place, followed by the two from the sheet,
  // each with its own choice of whether the customer sees it.
  expect(item.measurements).toEqual([
    { code: 'kompresyon', value: 150, share: true },
    { code: 'aku_voltaji', value: 12.4, share: true },
    { code: 'sarj_akimi', value: 1.2, share: false },
  ]);
});

test('a measurement that stands there as a text goes back as it came, and holds up no other', async () => {
  const stored = { code: 'aku_voltaji', value: '12,4 V', share: false };
  const { screen, item, button } = await openWork('owner', [stored]);
  await button('Ölçümler').click();
  // The field is touched but ends with the text it had. That must not count as a new entry, since
  // "12,4 V" would not pass as a number and would block the save.
  await userEvent.type(screen.getByLabelText('Akü voltajı (volt)'), '{End}x{Backspace}');
  await screen.getByLabelText('Şarj akımı (amper)').fill('1,2');
  await button('Kaydet').click();
  await expect.element(screen.getByText('Ölçümler kaydedildi.')).toBeVisible();
  expect(item.measurements).toEqual([stored, { code: 'sarj_akimi', value: 1.2, share: false }]);
});
