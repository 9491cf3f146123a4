import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { AppClock } from '~/core/utils/AppClock';
import { restartApp, startApp } from '~/testing/app';
import type { Changes, EditedRecord, Writes } from '~/testing/writes/Writes';
import type { World } from '../../backend/world';

const OWNER = { as: 'owner' } as const;
const CUSTOMER = { mode: 'customer', customer: 1 } as const;

const startAt = (at: string) => (at.startsWith('/m/') ? CUSTOMER : OWNER);
const field = (label: string) => page.getByRole('textbox', { name: label }).last();
const tap = (name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: true })
    .or(page.getByRole('radio', { name, exact: true }))
    .or(page.getByRole('switch', { name }))
    .last()
    .click();

const tables = Object.values(
  import.meta.glob<Writes>('../testing/writes/[a-z]*.ts', { import: 'writes', eager: true }),
);
const records: Writes['edits'] = Object.assign({}, ...tables.map(({ edits }) => edits));

const paidOrder = ({ serviceOrders }: World) => serviceOrders.find(({ id }) => id === 156)!;

/** Its page has a way of its own to write: see `PaymentRecorder`. */
const payment: EditedRecord = {
  read: async (world) => paidOrder(world),
  open: async (world) => async (changes) => Object.assign(paidOrder(world), changes),
  entered: [{ paid_amount: 2_500 }, { paid_amount: 2_000 }, { payment_note: 'Kalan teslimde' }],
  told: 'Ödenen «₺2.000»',
};

interface EditPage {
  readonly at: string;
  /** What leads on from there to a form without an address. */
  readonly opensBy?: RegExp;
  readonly label: string;
  /** What is chosen beside it, and what the record says then. The rights of a role are many: `everyForm` has them. */
  readonly chosen?: readonly [control: string | RegExp, changes: Changes];
  readonly save: string;
}

const PAGES: Readonly<Record<string, EditPage>> = {
  'BookingRepository.saveSettings': {
    at: '/booking-settings',
    label: 'Randevu saatinde',
    chosen: [/hemen kesinleşsin/, { confirmMode: 'auto' }],
    save: 'Kaydet',
  },
  'CustomerRepository.updateCustomer': {
    at: '/customers/1/edit',
    label: 'Not',
    chosen: [/KVKK/, { kvkkConsent: false }],
    save: 'Güncelle',
  },
  'GarageRepository.update': {
    at: '/m/garaj/2/duzenle',
    label: 'Takma ad',
    chosen: ['Araba', { vehicleKind: 'car' }],
    save: 'Değişiklikleri kaydet',
  },
  'JobFormRepository.save': {
    at: '/orders/156/job-forms',
    opensBy: /Kilometre/,
    label: 'Kilometre',
    chosen: ['Polen filtresi', { filtreler: expect.arrayContaining(['polen']) }],
    save: 'Kaydet',
  },
  'MarketplaceRepository.updateProfile': {
    at: '/marketplace',
    label: 'Hakkında',
    chosen: [/^Ücretsiz ekspertiz/, { freeInspection: false }],
    save: 'Profili Kaydet',
  },
  'RolesRepository.updateCustom': { at: '/users/roles/edit?rol=custom:1', label: 'Rol adı', save: 'Kaydet' },
  'RolesRepository.updateSystem': { at: '/users/roles/edit?rol=manager', label: 'İndirim üst sınırı', save: 'Kaydet' },
  'VehicleRepository.updateVehicle': {
    at: '/vehicles/1/edit',
    label: 'Notlar',
    chosen: ['Motosiklet', { vehicleKind: 'motorcycle' }],
    save: 'Güncelle',
  },
};

/** They are changed at once, or in sheets and dialogs, which go with the app. */
const ELSEWHERE = [
  'BusinessRepository.updateBusiness',
  'CollectionsRepository.updateCollection',
  'InAppNotificationRepository.updatePreferences',
  'MarketplaceRepository.answerAppointmentRequest',
  'OrderOpsRepository.updateWorkItem',
  'ServiceOrderRepository.#missing',
  'UserRepository.updateUser',
  'VehicleExtraDetailsRepository.save',
  'WorkToolsRepository.saveOrderTemplate',
  'WorkToolsRepository.savePrices',
  'WorkToolsRepository.saveReplyTemplate',
];

test('no edited record is left out', () => {
  expect([...Object.keys(PAGES), ...ELSEWHERE].toSorted()).toEqual(Object.keys(records ?? {}).toSorted());
});

test.each<EditPage & { readonly record: EditedRecord }>([
  ...Object.entries(PAGES).map(([name, form]) => ({ ...form, record: records![name]! })),
  {
    at: '/orders/156/payment',
    label: 'Ödenen',
    chosen: ['Kart', { payment_method: 'card' }],
    save: 'Ödemeyi Kaydet',
    record: payment,
  },
])('a form that comes back at $at writes over nothing that its user has not seen', async (form) => {
  const { at, opensBy, label, chosen: [control, chosen] = [], save, record } = form;
  const [mine, his, elsewhere] = record.entered;
  const app = await startApp({ ...startAt(at), at });
  if (opensBy) await tap(opensBy);
  await field(label).fill(`${Object.values(mine)}`);
  if (control) await tap(control);
  await (await record.open(app.world))({ ...his, ...elsewhere });
  await restartApp(app, startAt(at));
  if (opensBy) await tap(opensBy);
  await expect.element(field(label)).toHaveValue(`${Object.values(mine)}`);
  await tap(save);
  await expect.element(page.getByText(`Bu arada değişti: ${record.told}.`)).toBeVisible();
  expect(await record.read(app.world)).toMatchObject({ ...his, ...elsewhere });
  await tap(save);
  await expect.poll(() => record.read(app.world)).toMatchObject({ ...mine, ...chosen, ...elsewhere });
});

test('what several members have added to a list comes together, although the phone has ended the app', async () => {
  const at = '/settings/service-districts';
  const app = await startApp({ ...OWNER, at });
  const { poolDistricts } = app.world;
  await tap('Pendik');
  poolDistricts.service_districts.push('Kartal');
  await restartApp(app, OWNER);
  await expect.element(page.getByRole('button', { name: 'Pendik' })).toHaveAttribute('aria-pressed', 'true');
  await tap('Kaydet');
  await expect.element(page.getByText('Hizmet bölgeleriniz güncellendi.')).toBeVisible();
  expect(poolDistricts.service_districts.toSorted()).toEqual(['Ataşehir', 'Kartal', 'Pendik', 'Ümraniye']);
});

test('of several chips, the one that a colleague has chosen meanwhile is not written over unseen', async () => {
  const app = await startApp({ ...OWNER, at: '/orders/156/payment' });
  await tap('Kart');
  paidOrder(app.world).payment_method = 'bank_transfer';
  await restartApp(app, OWNER);
  await expect.element(page.getByRole('button', { name: 'Kart' })).toHaveAttribute('aria-pressed', 'true');
  await tap('Ödemeyi Kaydet');
  await expect.element(page.getByText(/Bu arada değişti: /)).toBeVisible();
  expect(paidOrder(app.world).payment_method).toBe('bank_transfer');
});

test('a phone number comes back although a colleague has entered one meanwhile, and is told of that', async () => {
  const app = await startApp(OWNER);
  const customer = app.world.customers.find(({ id }) => id === 1)!;
  const { phone } = customer;
  customer.phone = null;
  app.router.go('/customers/1/edit');
  await page.getByRole('textbox', { name: 'Telefon', exact: true }).fill('0532 111 22 33');
  customer.phone = phone;
  await restartApp(app, OWNER);
  await expect.element(field('Telefon *')).toHaveValue('0532 111 22 33');
  await tap('Güncelle');
  await expect.element(page.getByText(/Bu arada değişti: Telefon «/)).toBeVisible();
});

test('an order that was canceled while the phone had ended the app is not delivered', async () => {
  const app = await startApp({ ...OWNER, at: '/orders/162/delivery' });
  const order = app.world.serviceOrders.find(({ id }) => id === 162)!;
  await field('Teslim Notu').fill('Yıkandı');
  order.status = 'canceled';
  await restartApp(app, OWNER);
  await expect.element(field('Teslim Notu')).toHaveValue('Yıkandı');
  await tap('Teslim Edildi olarak işaretle');
  await expect.element(page.getByText(/Durum bu arada değişti: /)).toBeVisible();
  expect(order.status).toBe('canceled');
});

type Step = string | RegExp | readonly [label: string, text: string];

const CUSTOMER_STEPS: readonly Step[] = [
  ['Ad Soyad *', 'Nuri Yaman'],
  ['Telefon *', '0532 111 22 33'],
  'Müşteriyi Kaydet',
];

/** What is sent once from each page. */
const SENT: [at: string, steps: readonly Step[]][] = [
  ['/cards/credits', [['Telefon', '0532 111 22 33'], ['Teslimat adresi', 'Sanayi Caddesi 4'], 'Sevkiyat iste']],
  ['/customers/new', CUSTOMER_STEPS],
  ['/m/garaj/yeni', [['Plaka', '34 YNI 01'], 'Kaydet']],
  ['/m/isletme/aydin-oto-servis/randevu', [['Not', 'Akşam gelirim'], /^\d\d:\d\d$/, /randevu al$/]],
  ['/orders/166/approvals', [['Kalem 1 *', 'Keçe'], ['Tutar (TL) *', '120'], 'Onay Talebi Oluştur']],
  ['/orders/167/parts', [['Parça adı', 'Balata'], 'Parça Ekle']],
  ['/orders/167/tasks', [['Görev başlığı', 'Yol testi'], 'Görev Oluştur']],
  ['/orders/167/work-items', [['Kalem adı', 'Yol testi'], 'Ekle']],
  ['/orders/new?vehicleId=3', [['Müşteri Şikayeti *', 'Fren sesi'], 'İş Emrini Oluştur']],
  ['/part-requests', [['Marka *', 'Vespa'], ['Parça *', 'Gaz teli'], 'İlanı yayınla']],
  ['/support', [/^Konu/, 'Öneri', ['Başlık *', 'Bir soru'], ['Mesajınız *', 'Nasıl yapılır?'], 'Gönder']],
  ['/support/live', [['Ad Soyad', 'Kemal Aydın'], 'Soru', ['Mesajınız', 'Nasıl yapılır?'], 'Canlı sohbete başla']],
  ['/users/roles/edit', [['Rol adı', 'Vezne'], 'Rolü oluştur']],
  ['/vehicles/1/key', ['Ofiste', ['Not (opsiyonel)', 'Yedeği de var'], 'Kaydet']],
  ['/vehicles/1/parking', [['Adres / yer tarifi', 'Yan sokak'], 'Konumu Kaydet']],
  ['/vehicles/1/reminders', [['Kilometre (opsiyonel)', '120000'], 'Kural Ekle']],
];

async function fill(steps: readonly Step[]): Promise<void> {
  for (const step of steps) {
    if (typeof step === 'string' || step instanceof RegExp) await tap(step);
    else await page.getByLabelText(step[0]).fill(step[1]);
  }
}

const keptOn = (phone: { secureStore: { entries: ReadonlyMap<string, string> } }) => () =>
  [...phone.secureStore.entries.keys()].filter((key) => key.startsWith('open_forms.'));

/** How many records of each sort there are. */
const sizes = ({ requests, ...records }: World) =>
  Object.entries(records).flatMap(([name, rows]) => (Array.isArray(rows) ? [[name, rows.length]] : []));

/** A chat says how long somebody has typed at it: no two are the same. */
const repeatable = SENT.filter(([at]) => at !== '/support/live');

/** Has the phone end the app when the server has made what is sent from there, and the answer is still on its way. */
async function endWhileSending(at: string, steps: readonly Step[]) {
  const app = await startApp({ ...startAt(at), at });
  const { backend, network, phone } = app;
  await fill(steps.slice(0, -1));
  const isMade = Promise.withResolvers<void>();
  network.intercept = async (request) => {
    if (request.method === 'GET') return undefined;
    const reply = await backend.fetch(request);
    // From here on, the app neither writes nor hears anything.
    phone.secureStore.write = async () => {};
    phone.secureStore.delete = async () => {};
    network.deaf = true;
    isMade.resolve();
    return reply;
  };
  await fill(steps.slice(-1));
  await isMade.promise;
  const next = await restartApp(app, startAt(at));
  await expect.poll(keptOn(next.phone)).toHaveLength(1);
  return next;
}

test.each(repeatable)('what was on its way from %s when the phone ended the app is made once', async (at, steps) => {
  const { phone, world } = await endWhileSending(at, steps);
  const made = sizes(world);
  await fill(steps.slice(-1));
  await expect.poll(keptOn(phone)).toEqual([]);
  expect(sizes(world)).toEqual(made);
});

test('an order that was on its way then is the one that is corrected', async () => {
  const [at, steps] = SENT.find(([path]) => path.startsWith('/orders/new'))!;
  const { world } = await endWhileSending(at, steps);
  const { length } = world.serviceOrders;
  await fill([['Müşteri Şikayeti *', 'Fren sesi, önden'], ...steps.slice(-1)]);
  await expect.poll(() => world.serviceOrders.at(-1)?.customer_complaint).toBe('Fren sesi, önden');
  expect(world.serviceOrders).toHaveLength(length);
});

test('a job form that was on its way then is filed once', async () => {
  const form = 'Hasar haritası ve onarım';
  const steps: Step[] = [form, ['Kilometre (km)', '90000'], 'Kaydet'];
  const { phone, world } = await endWhileSending('/orders/156/job-forms', steps);
  const made = sizes(world);
  await fill([form, 'Kaydet']);
  await expect.poll(keptOn(phone)).toEqual([]);
  expect(sizes(world)).toEqual(made);
});

test.each<[string, () => unknown]>([
  ['was canceled since', () => tap('İptal')],
  [
    'is six minutes old',
    () => {
      const later = AppClock.now().add({ minutes: 6 });
      onTestFinished(AppClock.replace(() => later));
    },
  ],
])('the same task once more is another one when the first %s', async (_, pass) => {
  const [at, steps] = SENT.find(([path]) => path.endsWith('/tasks'))!;
  const { phone, world } = await endWhileSending(at, steps);
  const { length } = world.orderTasks;
  await pass();
  await fill(steps.slice(-1));
  await expect.poll(keptOn(phone)).toEqual([]);
  expect(world.orderTasks).toHaveLength(length + 1);
});

/** And where to go before the answer comes. */
test.each<[at: string, steps: readonly Step[], next?: string]>([
  ...SENT,
  ['/customers/new', CUSTOMER_STEPS, '/orders'],
])('what was sent from %s before the phone ended the app does not come back', async (at, steps, next) => {
  const { network, phone, router } = await startApp({ ...startAt(at), at });
  const kept = keptOn(phone);
  const isSent = Promise.withResolvers<void>();
  const mayArrive = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => {
    if (method === 'GET') return undefined;
    isSent.resolve();
    return mayArrive.promise;
  };
  await fill(steps);
  await isSent.promise;
  if (next) router.go(next);
  await expect.poll(kept).toHaveLength(1);
  // The app lies in the background, where no page gets a frame.
  vi.spyOn(window, 'requestAnimationFrame').mockReturnValue(0);
  onTestFinished(() => void vi.restoreAllMocks());
  mayArrive.resolve(undefined);
  await expect.poll(kept).toEqual([]);
});
