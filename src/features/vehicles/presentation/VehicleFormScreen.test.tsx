import { expect, test } from 'vitest';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

const writes = ({ world }: App) =>
  world.requests.filter(({ method }) => method !== 'GET').map(({ method, path, body }) => ({ method, path, body }));

test('a new customer is created once, though one reply is lost and then the vehicle refused', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/1' });
  const { screen, network, world } = app;
  const before = world.customers.length;
  const save = screen.getByRole('button', { name: 'Güncelle' });
  await screen.getByRole('button', { name: 'Düzenle' }).first().click();
  await screen.getByRole('radio', { name: 'Yeni Müşteri' }).click();
  await screen.getByLabelText('Müşteri Adı Soyadı *').fill('Al');
  await screen.getByLabelText('Müşteri Telefonu *').fill('0532 111 22 3');
  await save.click();
  await expect.element(screen.getByText('Ad soyad girin')).toBeVisible();
  await expect.element(screen.getByText('Geçerli telefon girin')).toBeVisible();

  await screen.getByRole('switch', { name: 'KVKK bilgilendirme onayı alındı' }).click();
  await screen.getByLabelText('Müşteri Adı Soyadı *').fill('Alye Ak');
  await screen.getByLabelText('Müşteri Telefonu *').fill('05321112233');
  await screen.getByLabelText('Notlar').fill('Arka kapı sıkışıyor.');
  network.deaf = true;
  await save.click();
  await expect.element(screen.getByText(/^Kayıt yapılamadı: İnternet bağlantısı yok/)).toBeVisible();

  network.deaf = false;
  await screen.getByLabelText('Müşteri Adı Soyadı *').fill('Aliye Ak');
  const refusal = () => Response.json({ message: 'Bu plakayla kayıtlı bir araç var.' }, { status: 422 });
  network.intercept = ({ url }) => (url.endsWith('/vehicles/1') ? refusal() : undefined);
  await save.click();
  await expect.element(screen.getByText('Kayıt yapılamadı: Bu plakayla kayıtlı bir araç var.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Aliye Ak — 0532 111 22 33' })).toBeVisible();

  network.intercept = undefined;
  await screen.getByRole('button', { name: 'Kapat' }).click();
  await save.click();
  await expect.element(screen.getByText('Araç güncellendi.')).toBeVisible();
  await expect.element(screen.getByText('Aliye Ak')).toBeVisible();
  expect(world.customers.slice(before)).toMatchObject([
    { full_name: 'Aliye Ak', kvkk_consent: true, marketing_consent: false },
  ]);
  expect(world.vehicles[0]).toMatchObject({ customer_id: world.customers.at(-1)!.id, notes: 'Arka kapı sıkışıyor.' });
});

test('the camera button breaks between its words, not within them', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/vehicles/1/edit' });
  const button = screen.getByRole('button', { name: 'Kameradan Oku' });
  await expect.element(button).toBeVisible();
  expect(button.element().getBoundingClientRect().height).toBeLessThan(70);
});

test('an old record is saved as it was, with its kind, its wrong chassis number and a customer of no list', async () => {
  const world = demoWorld();
  Object.assign(world.vehicles[0]!, { vehicle_kind: 'commercial', chassis_no: 'OLD-1' });
  const app = await startApp({ as: 'owner', at: '/settings', world });
  const { screen, network, router } = app;
  network.intercept = ({ url }) => (url.endsWith('/customers') ? Response.json({ data: [] }) : undefined);
  void router.push('/vehicles/1/edit');
  await expect.element(screen.getByRole('radio', { name: 'Ticari (eski)' })).toBeChecked();
  await expect.element(screen.getByRole('button', { name: 'Ahmet Yılmaz — 0532 555 01 01' })).toBeVisible();

  const chassis = screen.getByLabelText('Şasi no (VIN)');
  const save = screen.getByRole('button', { name: 'Güncelle' });
  await chassis.fill('old-2');
  await save.click();
  await expect.element(screen.getByText('Şasi no 17 karakter olmalı (şu an 4).')).toBeVisible();
  await chassis.fill('old-1');
  await save.click();
  await expect.element(screen.getByText('Araç güncellendi.')).toBeVisible();
  expect(world.vehicles[0]).toMatchObject({ vehicle_kind: 'commercial', chassis_no: 'OLD1', customer_id: 1 });
});

test('a vehicle loses its customer and its start-stop system, and shows it after the form has closed', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/2' });
  const { screen, network } = app;
  const owner = screen.getByText('Ayşe Şahin');
  await expect.element(owner).toBeVisible();
  await screen.getByRole('button', { name: 'Düzenle' }).first().click();
  await screen.getByRole('button', { name: /Müşteri Seç/ }).click();
  const [, ...people] = screen.getByRole('dialog').getByRole('listitem').elements();
  const names = people.map(({ textContent }) => textContent);
  expect(names).toEqual(names.toSorted(new Intl.Collator('tr').compare));
  await screen.getByRole('button', { name: 'Müşteri bağlama' }).click();
  await screen.getByRole('button', { name: /Start-stop/ }).click();
  await screen.getByRole('button', { name: 'Bilinmiyor' }).click();

  const gate = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => (method === 'PUT' ? (gate.promise as unknown as Promise<Response>) : undefined);
  await screen.getByRole('button', { name: 'Güncelle' }).click();
  await screen.getByRole('button', { name: 'Geri' }).click();
  await expect.element(owner).toBeVisible();
  gate.resolve(undefined);
  await expect.element(owner).not.toBeInTheDocument();
  await expect.element(screen.getByText('Start-stop')).not.toBeInTheDocument();
  expect(writes(app)).toMatchObject([{ body: { customer_id: null, start_stop: null } }]);
});

test('a vehicle that could not be loaded is there once the line is back', async () => {
  const { screen, router, network, phone } = await startApp({ as: 'owner', address: '/settings' });
  network.down = true;
  void router.push('/vehicles/1/edit');
  await expect.element(screen.getByText('Bağlantı yok')).toBeVisible();
  network.down = false;
  phone.resume();
  await expect.element(screen.getByLabelText('Plaka *')).toHaveValue('34 KLM 482');
});

/** A member gives Ahmet Yılmaz's vehicle, which is in the workshop, to Ayşe Şahin, and saves that. */
async function sellVehicle(as: 'owner' | 'employee', world = demoWorld()) {
  const visits = world.serviceOrders.filter(({ vehicle_id }) => vehicle_id === 1);
  const order = Object.assign(visits.at(-1)!, { status: 'in_progress', tracking_token: 'former' });
  const app = await startApp({ as, world, at: '/vehicles/1/edit' });
  const { screen } = app;
  await screen.getByRole('button', { name: /Müşteri Seç/ }).click();
  await screen
    .getByRole('dialog')
    .getByRole('button', { name: /Ayşe Şahin/ })
    .click();
  await screen.getByRole('button', { name: 'Güncelle' }).click();
  return { ...app, order, customers: () => visits.map(({ customer_id }) => customer_id) };
}

const STAYS = 'Araç güncellendi. Açık iş emri eski müşteride kaldı.';

test('the open order of a sold vehicle goes over to its new customer, be it only when the form comes back', async () => {
  const app = await sellVehicle('owner');
  const { screen, network, order, customers } = app;
  await expect.element(screen.getByText(/^Bu aracın Ahmet Yılmaz adına açık iş emri var\./)).toBeVisible();
  network.intercept = ({ method, url }) =>
    method === 'PUT' && url.endsWith(`/service-orders/${order.id}`) ? new Response('', { status: 500 }) : undefined;
  await screen.getByRole('button', { name: 'Geçsin' }).click();
  await expect.element(screen.getByText(/^Kayıt yapılamadı: İş emri yeni müşteriye geçirilemedi\./)).toBeVisible();

  const { screen: later } = await restartApp(app, { as: 'owner' });
  await expect.element(later.getByRole('button', { name: /Ayşe Şahin/ })).toBeVisible();
  await later.getByRole('button', { name: 'Güncelle' }).click();
  await later.getByRole('button', { name: 'Geçsin' }).click();
  await expect.element(later.getByText('Araç güncellendi.', { exact: true })).toBeVisible();
  expect(order).toMatchObject({ owner_name: 'Ayşe Şahin', owner_phone: '05335550102', tracking_token: null });
  // What was delivered stays with whom it was.
  expect(customers()).toEqual([...customers().slice(1).fill(1), 2]);
});

test.each<['owner' | 'employee', string, string | undefined, string]>([
  ['owner', 'in_progress', 'Kalsın', STAYS],
  ['owner', 'delivered', 'Geçsin', 'Araç güncellendi.'],
  ['employee', 'in_progress', undefined, STAYS],
])('the order of a sold vehicle stays with the former customer: %s, %s, %s', async (as, status, answer, says) => {
  const { screen, world, order, customers } = await sellVehicle(as);
  if (answer) {
    await expect.element(screen.getByRole('dialog')).toBeVisible();
    // A colleague may have delivered it meanwhile.
    order.status = status;
    await screen.getByRole('button', { name: answer }).click();
  }
  await expect.element(screen.getByText(says, { exact: true })).toBeVisible();
  expect([new Set(customers()), order.tracking_token]).toEqual([new Set([1]), 'former']);
  expect(world.vehicles[0]!.customer_id).toBe(2);
});

test("an open order that is nobody's goes to the vehicle's first customer unasked, and keeps its link", async () => {
  const world = demoWorld();
  world.vehicles[0]!.customer_id = null;
  const nobody = { customer_id: null, owner_name: null, owner_phone: null };
  for (const visit of world.serviceOrders) if (visit.vehicle_id === 1) Object.assign(visit, nobody);
  const { screen, order } = await sellVehicle('employee', world);
  await expect.element(screen.getByText('Araç güncellendi.', { exact: true })).toBeVisible();
  expect(order).toMatchObject({ customer_id: 2, owner_name: 'Ayşe Şahin', tracking_token: 'former' });
});
