import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { dataVersionProvider } from '~/core/data/dataVersion';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { PlateScanFlow } from '~/features/plate_scan/PlateScanFlow';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
import { pendingIntakeDraftProvider } from '../pendingIntakeDraftProvider';

vi.mock('~/features/plate_scan/PlateScanFlow', () => ({ PlateScanFlow: { open: vi.fn() } }));

afterEach(() => void vi.mocked(PlateScanFlow.open).mockReset());

type App = Awaited<ReturnType<typeof startApp>>;

const plate = ({ screen }: App) => screen.getByLabelText('Plaka *');
const press = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();
const tickKvkk = ({ screen }: App) => screen.getByRole('checkbox', { name: 'KVKK bilgilendirme onayı alındı' }).click();
const counts = ({ world }: App) => [world.customers.length, world.vehicles.length, world.serviceOrders.length];
const posted = ({ world }: App) => world.requests.filter(({ method }) => method === 'POST');

/** The backend takes its time over these requests, until it is told to answer. */
function holdBack({ network, backend }: App, matching: (request: Request) => boolean) {
  const answer = { isAwaited: false, give: () => {} };
  network.intercept = (request) => {
    if (!matching(request)) return undefined;
    answer.isAwaited = true;
    return new Promise((resolve) => {
      answer.give = () => resolve(backend.fetch(request));
    });
  };
  return answer;
}

/** The backend writes such a record, and the connection goes before the phone hears of it. */
function loseReply({ network, backend }: App, records: string) {
  network.intercept = (request) => {
    if (request.method !== 'POST' || !request.url.endsWith(`/${records}`)) return undefined;
    network.down = true;
    return backend.fetch(request).then(() => Promise.reject(new TypeError('Failed to fetch')));
  };
}

test('a newcomer gets from the scan button to a saved order', async () => {
  const app = await startApp({ as: 'owner' });
  const before = counts(app);
  await press(app, 'Yeni İş Emri');
  await expect.element(plate(app)).toHaveFocus();
  await userEvent.keyboard('34abc123');
  await expect.element(plate(app)).toHaveValue('34 ABC 123');
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText('Onay olmadan kayıt yapılamaz.')).toBeVisible();
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText('İş emri açıldı: 34 ABC 123')).toBeVisible();
  expect(counts(app)).toEqual(before.map((count) => count + 1));
  await expect.element(plate(app)).not.toBeInTheDocument();
});

test('a number that lacks a digit is refused where it is typed, not where it is registered', async () => {
  const world = demoWorld();
  Object.assign(world.customers[0]!, { full_name: '0532 777 20 0', phone: '0532 777 20 0' });
  const app = await startApp({ as: 'owner', at: '/intake?customerId=1', world });
  await expect.element(app.screen.getByLabelText('Telefon')).toHaveValue('0532 777 20 0');
  await expect.element(app.screen.getByLabelText('Müşteri adı')).toHaveValue('0532 777 20 0');
  await plate(app).fill('34 ABC 123');
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText('İş emri açıldı: 34 ABC 123')).toBeVisible();

  app.router.go('/intake');
  const phone = app.screen.getByLabelText('Telefon');
  await phone.fill('0532 777 20 1');
  await tickKvkk(app);
  const answer = holdBack(app, ({ url }) => url.includes('/vehicles?plate='));
  await plate(app).fill('34 ABC 124');
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(phone).toHaveAttribute('readonly');
  answer.give();
  await expect.element(phone).toHaveAccessibleDescription('Geçerli telefon girin');
  await expect.element(phone).toHaveFocus();
});

test.each(['customers', 'vehicles', 'service-orders'])(
  'the connection goes while %s are written, the app is closed: the next day makes nothing twice',
  async (step) => {
    const app = await startApp({ as: 'owner', at: '/intake' });
    const before = counts(app);
    loseReply(app, step);
    await userEvent.type(plate(app), '34abc123');
    await userEvent.type(app.screen.getByLabelText('Telefon'), '0532 000 11 22');
    await tickKvkk(app);
    await press(app, 'Kaydet ve iş emri aç');
    await expect.element(app.screen.getByText("'Gönder'e", { exact: false })).toBeVisible();
    await app.screen.unmount();

    const stored = [...app.phone.secureStore.entries];
    const next = await startApp({ as: 'owner', world: app.world, stored, at: '/intake' });
    await press(next, 'Gönder');
    await expect.element(next.screen.getByText('İş emri açıldı: 34 ABC 123')).toBeVisible();
    expect(counts(next)).toEqual(before.map((count) => count + 1));
  },
);

test('an order sent again from the same page is the same order, though its customer got a name meanwhile', async () => {
  const app = await startApp({ as: 'owner', at: '/intake?plate=34ABC123' });
  const version = () => app.container.read(dataVersionProvider);
  const before = [...counts(app), version()];
  loseReply(app, 'service-orders');
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText('Müşteri ve araç kaydedildi;', { exact: false })).toBeVisible();
  expect([...counts(app), version()]).toEqual(before.map((count) => count + 1));
  app.network.down = false;
  app.network.intercept = undefined;
  await press(app, 'Gönder');
  await expect.element(app.screen.getByText('İş emri açıldı: 34 ABC 123')).toBeVisible();
  expect(counts(app)).toEqual(before.slice(0, 3).map((count) => count + 1));
});

test('two taps while a registered plate is still being looked up open one order, and register nobody', async () => {
  const app = await startApp({ as: 'owner', at: '/intake' });
  const answer = holdBack(app, ({ url }) => url.includes('/vehicles?plate='));
  await userEvent.type(app.screen.getByLabelText('Telefon'), '12');
  await userEvent.type(plate(app), '34cyr215');
  await expect.element(app.screen.getByText('Kayıtlı araç aranıyor…')).toBeVisible();
  const submit = app.screen.getByRole('button', { name: 'Kaydet ve iş emri aç' }).element() as HTMLElement;
  submit.click();
  submit.click();
  app.network.intercept = undefined;
  answer.give();
  await expect.element(app.screen.getByText('İş emri açıldı: 34 CYR 215')).toBeVisible();
  expect(posted(app).map(({ path }) => path)).toEqual(['/api/service-orders']);
  expect(posted(app)[0]?.headers['x-intake-metrics']).toContain('path=existing;scan=false');
});

test('of a car that is in the workshop already, the line below its plate says so', async () => {
  const world = demoWorld();
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 2, status: 'received' });
  const { screen } = await startApp({ as: 'owner', at: '/intake?plate=34CYR215', world });
  await expect.element(screen.getByText('Bu araç zaten serviste: açık iş emri aşağıda.')).toBeVisible();
  await expect.element(screen.getByText('İş emri açıldı · Aç')).toBeVisible();
});

test('while nobody can tell whether a plate is registered, nothing is registered', async () => {
  const app = await startApp({ as: 'owner', at: '/intake?plate=34CYR215' });
  app.network.intercept = ({ url }) =>
    url.includes('/vehicles?plate=') ? new Response('', { status: 500 }) : undefined;
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText('Sunucuda geçici bir hata var. Kabul', { exact: false })).toBeVisible();
  await app.atRest();
  expect(posted(app)).toEqual([]);
  app.network.intercept = undefined;
  await press(app, 'Gönder');
  await expect.element(app.screen.getByText('İş emri açıldı: 34 CYR 215')).toBeVisible();
  expect(posted(app).map(({ path }) => path)).toEqual(['/api/service-orders']);
});

test('a number typed without a connection is looked up once there is one: its owner is not registered again', async () => {
  const app = await startApp({ as: 'owner', at: '/intake' });
  app.network.down = true;
  await userEvent.type(plate(app), '34abc123');
  await userEvent.type(app.screen.getByLabelText('Telefon'), '0533 555 01 02');
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText('Bağlantı yok.', { exact: false })).toBeVisible();
  app.network.down = false;
  await press(app, 'Gönder');
  await expect.element(app.screen.getByText('İş emri açıldı: 34 ABC 123')).toBeVisible();
  expect(posted(app).map(({ path }) => path)).toEqual(['/api/vehicles', '/api/service-orders']);
});

test('a session that runs out takes the draft off the phone; its member finds it there again', async () => {
  const app = await startApp({ as: 'owner', at: '/intake' });
  const stored = () => [...app.phone.secureStore.entries.keys()].filter((key) => key.startsWith('intake_draft'));
  await userEvent.type(plate(app), '34abc123');
  await expect.poll(stored).toHaveLength(1);
  app.world.tokens.clear();
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByRole('button', { name: 'Giriş Yap' })).toBeVisible();
  await expect.poll(stored).toEqual([]);
  await app.container.read(authControllerProvider.controller).login('kemal@aydinoto.example', 'ravelo123');
  await expect.element(plate(app)).toHaveValue('34 ABC 123');
  await expect.poll(stored).toHaveLength(1);
  // The advice to sign in again has gone.
  await expect.element(app.screen.getByText('Gönderilmemiş bir kabul taslağı açıldı.', { exact: false })).toBeVisible();
});

test("an owner's number that was put right in the vehicle's file goes into the order", async () => {
  const app = await startApp({ as: 'owner', at: '/intake?plate=34CYR215' });
  await press(app, 'Araç dosyasını aç');
  Object.assign(app.world.customers.find(({ id }) => id === 2)!, { phone: '05320001122' });
  app.container.read(dataVersionProvider.controller).state++;
  app.router.back();
  await expect.element(app.screen.getByText('Ayşe Şahin • 0532 000 11 22')).toBeVisible();
});

test('an order that is saved after its page was closed counts all the same', async () => {
  const app = await startApp({ as: 'owner' });
  const version = () => app.container.read(dataVersionProvider);
  const before = version();
  void app.router.push('/intake?plate=34CYR215');
  const answer = holdBack(app, (request) => request.method === 'POST');
  await press(app, 'Bu araç, iş emri aç');
  await expect.poll(() => answer.isAwaited).toBe(true);
  app.router.back();
  answer.give();
  await expect.poll(version).toBe(before + 1);
  expect([...app.phone.secureStore.entries.keys()].filter((key) => key.startsWith('intake_draft'))).toEqual([]);
});

test('an order that is saved under another page leaves that one alone, and an empty intake below', async () => {
  const app = await startApp({ as: 'owner' });
  void app.router.push('/intake?plate=34CYR215');
  const answer = holdBack(app, (request) => request.method === 'POST');
  await press(app, 'Bu araç, iş emri aç');
  await expect.poll(() => answer.isAwaited).toBe(true);
  void app.router.push('/reminders');
  answer.give();
  await expect.element(app.screen.getByText('İş emri açıldı: 34 CYR 215')).toBeVisible();
  expect(app.router.current?.path).toBe('/reminders');
  app.router.back();
  await expect.element(plate(app)).toHaveValue('');
  await expect.element(app.screen.getByRole('button', { name: 'Kaydet ve iş emri aç' })).toBeEnabled();
});

test('what was typed last is found again, or waits beside what was asked for, and is gone once deleted', async () => {
  const app = await startApp({ as: 'owner' });
  const pending = () => app.container.read(pendingIntakeDraftProvider).value?.plate;
  onTestFinished(app.container.listen(pendingIntakeDraftProvider, () => {}));
  void app.router.push('/intake');
  await userEvent.type(plate(app), '34abc123');
  app.router.back();
  await expect.poll(pending).toBe('34 ABC 123');

  void app.router.push('/intake?plate=34CYR215');
  await expect.element(plate(app)).toHaveValue('34 CYR 215');
  // The dashboard below tells of it too.
  await expect.element(app.screen.getByText('Gönderilmemiş kabul taslağı · 34 ABC 123').last()).toBeVisible();
  await press(app, 'Aç');
  await expect.element(plate(app)).toHaveValue('34 ABC 123');
  app.router.back();

  installPlatform({ cameraAvailable: async () => true });
  void app.router.push('/intake?kamera=1');
  await expect.element(plate(app)).toHaveValue('34 ABC 123');
  await press(app, 'Taslağı sil');
  await press(app, 'Sil');
  await expect.element(plate(app)).toHaveValue('');
  await expect.poll(pending).toBeUndefined();
  expect(PlateScanFlow.open).not.toHaveBeenCalled();
});

test('the scanner opens by itself until it was closed three times in a row without a plate', async () => {
  const app = await startApp({ as: 'owner' });
  const skips = () => app.phone.preferences.entries.get('intake.autoScanSkips');
  installPlatform({ cameraAvailable: async () => true });
  app.phone.preferences.entries.set('intake.autoScanSkips', 1);
  vi.mocked(PlateScanFlow.open).mockResolvedValueOnce({ display: '34 CYR 215' } as PlateScanResult);
  void app.router.push('/intake?kamera=1');
  await expect.element(app.screen.getByText('Renault Clio (2021)')).toBeVisible();
  expect(skips()).toBe(0);
  await press(app, 'Bu araç, iş emri aç');
  await expect.element(plate(app)).not.toBeInTheDocument();
  expect(posted(app)[0]?.headers['x-intake-metrics']).toContain('scan=true');

  for (const skipped of [1, 2, 3, 3]) {
    void app.router.push('/intake?kamera=1');
    await expect.element(plate(app)).toBeVisible();
    await expect.poll(skips).toBe(skipped);
    app.router.back();
  }
  expect(PlateScanFlow.open).toHaveBeenCalledTimes(4);
});

test('a server that refuses the car is left without its owner, and the page as it was typed', async () => {
  const world = demoWorld();
  world.memberships[0]!.permissions = ['orders.create'];
  const app = await startApp({ as: 'owner', world, at: '/intake' });
  const before = counts(app);
  const refusal = 'Yeni aracı yalnızca ustabaşı kaydeder.';
  app.network.intercept = ({ method, url }) =>
    method === 'POST' && url.endsWith('/vehicles') ? Response.json({ message: refusal }, { status: 403 }) : undefined;
  await userEvent.type(plate(app), '34abc123');
  await userEvent.type(app.screen.getByLabelText('Telefon'), '0532 000 11 22');
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(app.screen.getByText(`Kayıt yapılamadı. ${refusal}`)).toBeVisible();
  expect(counts(app)).toEqual(before);
  await expect.element(plate(app)).toHaveValue('34 ABC 123');
  await expect.element(app.screen.getByLabelText('Telefon')).toHaveValue('0532 000 11 22');
  await plate(app).fill('34CYR215');
  await press(app, 'Bu araç, iş emri aç');
  await expect.element(app.screen.getByText('İş emri açıldı: 34 CYR 215')).toBeVisible();
});

test("an appointment's order says so, and fills in who asked for it", async () => {
  const app = await startApp({ as: 'owner' });
  const appointment = { id: '9', customerName: 'Deniz Er', customerPhone: '05320001122', note: ' Fren sesi ' };
  void app.router.push('/intake?plate=34ABC123&appointmentRequestId=9', { extra: appointment });
  await expect.element(app.screen.getByText('Randevu talebinden iş emri açıyorsunuz.', { exact: false })).toBeVisible();
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(plate(app)).not.toBeInTheDocument();
  expect(posted(app).at(-1)?.body).toMatchObject({
    appointment_request_id: 9,
    owner_name: 'Deniz Er',
    customer_complaint: 'Fren sesi',
  });
});

test('who has booked for the vehicle of somebody else is told who that is, until the vehicle is his', async () => {
  const app = await startApp({ as: 'owner' });
  const appointment = { id: '9', customerName: 'Deniz Er', customerPhone: '05320001122' };
  void app.router.push('/intake?plate=34CYR215&appointmentRequestId=9', { extra: appointment });
  const warning = app.screen.getByText('Deniz Er • 0532 000 11 22 yerine kayıtlı müşteriye gider.', {
    exact: false,
  });
  await expect.element(warning).toBeVisible();
  const owner = app.world.customers.find(({ id }) => id === 2)!;
  Object.assign(owner, { full_name: 'Deniz Er', phone: '+90 532 000 11 22' });
  app.container.read(dataVersionProvider.controller).state++;
  await expect.element(app.screen.getByText('Deniz Er • 0532 000 11 22', { exact: true })).toBeVisible();
  await expect.element(warning).not.toBeInTheDocument();
});

test("a new vehicle from a customer's page is theirs, without another consent, however slow the connection", async () => {
  const app = await startApp({ as: 'owner' });
  const answer = holdBack(app, ({ url }) => url.endsWith('/customers/2'));
  void app.router.push('/intake?customerId=2');
  await userEvent.type(plate(app), '34abc123');
  await press(app, 'Kaydet ve iş emri aç');
  answer.give();
  await expect.element(plate(app)).not.toBeInTheDocument();
  expect(posted(app).map(({ path }) => path)).toEqual(['/api/vehicles', '/api/service-orders']);
  expect(app.world.vehicles.at(-1)?.customer_id).toBe(2);
});

test('where cars and motorcycles come in, the kind is asked for and decides what is proposed', async () => {
  const world = demoWorld();
  Object.assign(world.businesses[0]!, { vehicle_kinds: ['car', 'motorcycle'] });
  const app = await startApp({ as: 'owner', world, at: '/intake?plate=34ABC123' });
  await app.screen.getByRole('radio', { name: 'Motosiklet' }).click();
  await userEvent.type(app.screen.getByLabelText('Marka'), 'yam');
  await app.screen.getByRole('option', { name: 'Yamaha' }).click();
  await expect.element(app.screen.getByRole('option', { name: 'NMAX', exact: false }).first()).toBeVisible();
  await tickKvkk(app);
  await press(app, 'Kaydet ve iş emri aç');
  await expect.element(plate(app)).not.toBeInTheDocument();
  expect(app.world.vehicles.at(-1)).toMatchObject({ vehicle_kind: 'motorcycle', brand: 'Yamaha' });
});
