import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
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
  await screen.getByLabelText('Müşteri Telefonu *').fill('053211122');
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
