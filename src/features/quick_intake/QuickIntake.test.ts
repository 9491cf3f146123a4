import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { AppRouter } from '~/core/router/AppRouter';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { Vehicle } from '~/domain/entities/Vehicle';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { guidedIntakesProvider } from '~/features/intake_mode/guidedIntakesProvider';
import type { IntakeFrameProcessor } from '~/features/intake_mode/IntakeFrameProcessor';
import { IntakeSessionController } from '~/features/intake_mode/IntakeSessionController';
import { intakeAt } from '~/features/intake_mode/intakeAt';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { type SessionOptions, startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { intakesProvider } from './intakesProvider';
import { pendingIntakeDraftProvider } from './pendingIntakeDraftProvider';
import { type IntakeRoute, QuickIntake } from './QuickIntake';

vi.mock('~/ui/showAppSnack', () => ({ showAppSnack: vi.fn(), showSaveSuccess: vi.fn() }));

beforeEach(() => void vi.clearAllMocks());

const told = () => vi.mocked(showSaveSuccess).mock.calls.map(([, message]) => message.replace('İş emri açıldı: ', ''));
const warned = () => vi.mocked(showAppSnack).mock.calls.map(([, message]) => message);

const unreadable = {
  prepare: async () => Promise.reject(new Error('too dark')),
  deleteFile: async () => {},
} as unknown as IntakeFrameProcessor;

interface StartOptions extends SessionOptions {
  /** Photos that an earlier run has left on the phone. */
  files?: ReadonlyMap<string, Blob>;
}

/** The app in the hands of the workshop's owner; its pages open and close. */
async function start({ files = new Map(), ...options }: StartOptions = {}) {
  const session = startSession({ as: 'owner', ...options });
  const { container, world, network, backend, phone } = session;
  for (const [name, file] of files) phone.keptFiles.files.set(name, file);
  const auth = container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state.user).toBeDefined();
  container.listen(intakesProvider, () => {});
  const context = {
    container,
    router: new AppRouter({ routes: [], notFound: () => null }),
    messenger: container.read(snackMessengerProvider),
    mounted: true,
  };
  const before = world.serviceOrders.length;
  const photosBefore = world.photos.length;
  return {
    ...session,
    /** Photographs the car of the page. */
    async photograph(intake: QuickIntake, ...pictures: string[]) {
      const begin = () => new IntakeSessionController(unreadable, 'car');
      const { session: photos } = await intakeAt(
        container.read(guidedIntakesProvider.controller),
        intake.form.photos.place,
        begin,
      );
      for (const picture of pictures) photos.addShot(URL.createObjectURL(new Blob([picture], { type: 'image/jpeg' })));
    },
    /** The new photos, each with the plate of its order. */
    photos: () =>
      Promise.all(
        world.photos.slice(photosBefore).map(async ({ file, service_order_id }) => {
          const order = world.serviceOrders.find(({ id }) => id === service_order_id);
          return `${world.vehicles.find(({ id }) => id === order?.vehicle_id)?.plate_display}: ${await file?.text()}`;
        }),
      ),
    auth,
    async open(route: IntakeRoute = {}) {
      const intake = new QuickIntake(context, route);
      onTestFinished(() => intake.dispose());
      await expect.poll(() => intake.state.ready).toBe(true);
      return intake;
    },
    /** The server makes such a record, and the phone never hears of it. */
    loseReply(records: string) {
      network.intercept = async (request) => {
        const reply = await backend.fetch(request);
        if (request.method === 'POST' && request.url.endsWith(`/${records}`)) throw new TypeError('Failed to fetch');
        return reply;
      };
    },
    /** It takes its time over the answer. */
    holdReply(records: string) {
      let answer = () => {};
      const released = new Promise<void>((resolve) => {
        answer = resolve;
      });
      network.intercept = async (request) => {
        const reply = await backend.fetch(request);
        if (request.method === 'POST' && request.url.endsWith(`/${records}`)) await released;
        return reply;
      };
      return () => answer();
    },
    /** The new orders: plate, customer and complaint. */
    orders: () =>
      world.serviceOrders.slice(before).map((order) => {
        const vehicle = world.vehicles.find(({ id }) => id === order.vehicle_id);
        const customer = world.customers.find(({ id }) => id === order.customer_id);
        return [vehicle?.plate_display, customer?.full_name, order.customer_complaint];
      }),
    waiting: () => container.read(intakesProvider).map(({ plate }) => plate),
  };
}

const TEXTS = ['name', 'phone', 'brand', 'complaint'] as const;

type Texts = Partial<Record<(typeof TEXTS)[number], string>>;

function type(intake: QuickIntake, plate: string, texts: Texts = {}) {
  intake.form.texts.plate.text = plate;
  intake.onPlateChanged();
  for (const name of TEXTS) intake.form.texts[name].text = texts[name] ?? intake.form.texts[name].text;
  if (texts.phone) intake.form.match.onPhoneChanged();
}

/** The member presses the button, the customer having agreed. */
function send(intake: QuickIntake) {
  intake.form.setKvkk(true);
  return intake.submit(() => true);
}

test('over a slow line one car after the other gets its order, each with its own customer', async () => {
  const { open, holdReply, orders } = await start();
  const answer = holdReply('service-orders');
  const first = await open();
  type(first, '34 ABC 123', { name: 'Ali', complaint: 'Fren' });
  void send(first);
  first.dispose();
  await expect.poll(orders).toHaveLength(1);

  const second = await open();
  expect(second.form.texts.trimmed).toMatchObject({ plate: '', name: '' });
  type(second, '34 CYR 215', { complaint: 'Klima' });
  const sent = send(second);
  answer();
  await sent;
  expect(orders()).toEqual([
    ['34 ABC 123', 'Ali', 'Fren'],
    ['34 CYR 215', 'Ayşe Şahin', 'Klima'],
  ]);
  expect(told()).toEqual(expect.arrayContaining(['34 ABC 123', '34 CYR 215']));
});

test('news from elsewhere does not turn a registered car, still being looked up, into a new one', async () => {
  const { open, container, network, backend, world, orders } = await start();
  const customers = world.customers.length;
  const intake = await open();
  const answers: (() => void)[] = [];
  network.intercept = async (request) => {
    const reply = await backend.fetch(request);
    if (answers.length < 2) await new Promise<void>((resolve) => answers.push(resolve));
    return reply;
  };
  type(intake, '34 CYR 215');
  const sent = send(intake);
  await settled();
  container.read(dataVersionProvider.controller).state++;
  await settled();
  for (const answer of answers) {
    answer();
    await settled();
  }
  await sent;
  expect([orders(), world.customers.length]).toEqual([[['34 CYR 215', 'Ayşe Şahin', null]], customers]);
});

test.each([
  ['before', '34cyr215'],
  ['just after', '34cyr2'],
])('a car typed again %s its order has arrived gets no second one', async (_, typed) => {
  const { open, holdReply, orders } = await start();
  const answer = holdReply('service-orders');
  const first = await open();
  type(first, '34 CYR 215');
  void send(first);
  first.dispose();
  await expect.poll(orders).toHaveLength(1);
  const second = await open();
  type(second, typed);
  answer();
  await expect.poll(told).toEqual(['34 CYR 215']);
  type(second, '34cyr215');
  await expect.poll(() => second.state.opened?.vehicle.plateDisplay).toBe('34 CYR 215');
  expect(orders()).toHaveLength(1);
});

test('who leaves while the plate is still being looked up gets the order all the same', async () => {
  const { open, orders } = await start();
  const intake = await open();
  type(intake, '34 CYR 215');
  void send(intake);
  intake.dispose();
  await expect.poll(told).toEqual(['34 CYR 215']);
  expect(orders()).toEqual([['34 CYR 215', 'Ayşe Şahin', null]]);
});

test('a typed phone number goes with the order, also where the server shows none', async () => {
  const { open, world } = await start();
  world.memberships[0]!.permissions = ['orders.create', 'vehicles.manage'];
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Deniz Er', phone: '0532 000 11 22' });
  await send(intake);
  expect(world.serviceOrders.at(-1)).toMatchObject({ owner_name: 'Deniz Er', owner_phone: '0532 000 11 22' });
});

test('a page that has closed leaves it to the app to tell of a failure, and to keep what was reached', async () => {
  const { open, network, container } = await start();
  const intake = await open();
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  type(intake, '34 ABC 123', { phone: '0533 555 01 02' });
  const sent = send(intake);
  intake.dispose();
  network.intercept = ({ method }) => {
    if (method === 'POST') throw new TypeError('Failed to fetch');
    return undefined;
  };
  await sent;
  expect(warned()).toEqual([expect.stringMatching(/^34 ABC 123: Bağlantı yok\./)]);
  // Longer than a pause in typing.
  await vi.advanceTimersByTimeAsync(900);
  expect(container.read(intakesProvider)).toMatchObject([{ customerId: '2', sending: false }]);
});

test('a phone without space is not said to keep the intake, neither on the page nor after it', async () => {
  const { open, network, phone } = await start();
  phone.fill();
  network.down = true;
  const intake = await open();
  type(intake, '34 ABC 123');
  await send(intake);
  const problem = 'Bağlantı yok. Kabul bilgileri telefona kaydedilemedi, uygulamayı kapatmayın;';
  expect(intake.state.notice?.message).toContain(problem);
  const sent = send(intake);
  intake.dispose();
  await sent;
  expect(warned()).toEqual([expect.stringContaining(`34 ABC 123: ${problem}`)]);
});

test('an intake that fails after its session has run out is not said to be kept, and is once its member is back', async () => {
  const { open, network, auth, phone } = await start();
  const kept = () => [...phone.secureStore.entries.values()].some((entry) => entry.includes('34 ABC 123'));
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Ali' });
  network.intercept = ({ method }) => {
    if (method !== 'POST') return undefined;
    auth.sessionExpired();
    throw new TypeError('Failed to fetch');
  };
  const sent = send(intake);
  intake.dispose();
  await sent;
  expect([warned(), kept()]).toEqual([[expect.stringContaining('telefona kaydedilemedi')], false]);
  network.intercept = undefined;
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(kept).toBe(true);
});

test('what was being sent when the app was closed goes on after the next start', async () => {
  const { open, holdReply, orders, phone, world } = await start();
  holdReply('vehicles');
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Ali', complaint: 'Fren' });
  void send(intake);
  await expect.poll(() => world.vehicles.at(-1)?.plate_display).toBe('34 ABC 123');
  const customers = world.customers.length;

  await start({ world, stored: phone.secureStore.entries });
  await expect.poll(told).toEqual(['34 ABC 123']);
  expect([orders(), world.customers.length]).toEqual([[['34 ABC 123', 'Ali', 'Fren']], customers]);
});

test('nothing that one member has sent goes on once another has signed in', async () => {
  const { open, holdReply, auth, world, waiting } = await start();
  const answer = holdReply('customers');
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Ali' });
  const sent = send(intake);
  intake.dispose();
  await expect.poll(() => world.customers.at(-1)?.full_name).toBe('Ali');
  await auth.logout();
  await auth.login('mustafa@aydinoto.example', 'ravelo123');
  answer();
  await sent;
  expect(world.vehicles.at(-1)?.plate_display).not.toBe('34 ABC 123');
  expect([told(), warned(), waiting()]).toEqual([[], [], []]);
});

test('a session that runs out is told by the sign-in page alone', async () => {
  const { open, world, waiting } = await start();
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Ali' });
  await Promise.all([intake.form.lookup.settle(), intake.form.match.settle()]);
  world.tokens.clear();
  const before = world.requests.length;
  await send(intake);
  expect([warned(), waiting()]).toEqual([[], ['34 ABC 123']]);
  expect(world.requests.slice(before).map(({ path }) => path)).toEqual(['/api/vehicles?plate=34ABC123']);
});

test('once new legal texts are accepted, nothing asks for that any more', async () => {
  const { open, world, container } = await start();
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Ali' });
  world.legalAcceptances = [];
  await send(intake);
  expect(intake.state.notice?.message).toContain('güncel sözleşmeleri onaylayın');
  const gate = container.read(legalGateProvider.controller);
  await expect.poll(() => gate.state.status).toBe('pending');
  await gate.accept(gate.state.pending.map(({ key }) => key));
  expect(intake.state.notice).toMatchObject({ warning: false });
});

test('a member who signs out and in again takes cars in as before', async () => {
  const { open, auth, orders } = await start();
  (await open()).dispose();
  await auth.logout();
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  const intake = await open();
  type(intake, '34 ABC 123', { name: 'Ali' });
  await send(intake);
  expect(orders()).toEqual([['34 ABC 123', 'Ali', null]]);
});

test('a deleted draft takes the customer along that its phone number had found', async () => {
  const { open, orders } = await start();
  const former = await open();
  type(former, '34 ABC 123', { phone: '0533 555 01 02' });
  former.dispose();
  const intake = await open();
  await intake.form.match.settle();
  expect(intake.form.match.state.customer?.fullName).toBe('Ayşe Şahin');
  intake.deleteDraft();
  type(intake, '34 ABC 124', { name: 'Veli' });
  await send(intake);
  expect(orders()).toEqual([['34 ABC 124', 'Veli', null]]);
});

test.each<[string, string, Texts, string]>([
  ['service-orders', '34 CYR 215', {}, 'Ayşe Şahin'],
  ['service-orders', '34 ABC 123', {}, 'Ali'],
  ['vehicles', '34 ABC 123', { brand: 'Honda' }, 'Ali'],
  ['customers', '34 ABC 123', { name: 'Ali Usta' }, 'Ali Usta'],
])('the reply about %s is lost, %s typed again and %j added: one order, with all of it', async (...row) => {
  const [records, plate, added, customer] = row;
  const { open, loseReply, network, orders, world } = await start();
  const intake = await open();
  loseReply(records);
  type(intake, plate, { name: 'Ali', brand: 'Fiat' });
  await send(intake);
  const customers = world.customers.length;
  network.intercept = undefined;
  type(intake, '');
  type(intake, plate, { ...added, complaint: 'Fren' });
  await send(intake);
  expect([orders(), world.customers.length]).toEqual([[[plate, customer, 'Fren']], customers]);
  if (added.brand) expect(world.vehicles.at(-1)?.brand).toBe(added.brand);
});

test.each(['vehicles', 'nothing'])(
  'the next car typed over one that waits (unknown to the phone: %s) is an intake of its own; the other stays',
  async (records) => {
    const { open, loseReply, network, orders, waiting } = await start();
    const intake = await open();
    loseReply(records);
    network.down = records === 'nothing';
    type(intake, '34 ABC 123', { name: 'Ali', complaint: 'Fren' });
    await send(intake);
    network.intercept = undefined;
    network.down = false;
    type(intake, '34 CYR 215');
    expect(intake.form.texts.trimmed).toMatchObject({ name: '', complaint: '' });
    await send(intake);
    expect(orders()).toEqual([['34 CYR 215', 'Ayşe Şahin', null]]);
    expect(waiting()).toEqual(['34 ABC 123']);

    await send(await open());
    expect(orders().at(-1)).toEqual(['34 ABC 123', 'Ali', 'Fren']);
  },
);

test('while nobody can tell whose a phone number is, nobody is registered under it', async () => {
  const { open, network, backend, world, orders } = await start();
  const customers = world.customers.length;
  const intake = await open();
  network.intercept = (request) =>
    request.url.includes('by-phone') ? new Response('', { status: 502 }) : backend.fetch(request);
  type(intake, '34 ABC 123', { phone: '0533 555 01 02' });
  expect(await send(intake)).toBeUndefined();
  network.intercept = undefined;
  await send(intake);
  expect([orders(), world.customers.length]).toEqual([[['34 ABC 123', 'Ayşe Şahin', null]], customers]);
});

test('a car that a colleague has registered meanwhile gets its order where it stands', async () => {
  const { open, orders, world } = await start();
  const intake = await open();
  type(intake, '34 ABC 123', { phone: '0533 555 01 02' });
  await Promise.all([intake.form.lookup.settle(), intake.form.match.settle()]);
  world.vehicles.push({ ...world.vehicles[3]!, id: 99, plate_display: '34 ABC 123', plate_normalized: '34ABC123' });
  await send(intake);
  expect(orders()).toEqual([['34 ABC 123', 'Fatma Öztürk', null]]);
});

test.each([
  ['the appointment', '1', 'Bu randevunun iş emri zaten açıldı.'],
  ['the car', undefined, 'Bu araç zaten serviste.'],
])('%s that a colleague was faster with gets a second order only from who has seen the first', async (...row) => {
  const [, appointmentRequestId, words] = row;
  const { open, orders, world } = await start();
  const request = world.appointmentRequests.find(({ id }) => id === 1)!;
  const intake = await open({ plate: '34 ABC 123', appointmentRequestId });
  type(intake, '34 ABC 123', { name: 'Ali', complaint: 'Fren' });
  await intake.form.lookup.settle();
  world.vehicles.push({ ...world.vehicles[3]!, id: 99, plate_display: '34 ABC 123', plate_normalized: '34ABC123' });
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 99, status: 'received' });
  request.service_order_id = 98;
  const customers = world.customers.length;
  await send(intake);
  expect([orders().length, world.customers.length]).toEqual([1, customers]);
  expect(warned()).toEqual([`Kayıt yapılamadı. ${words}`]);

  await expect.poll(() => intake.form.lookup.state.known?.openOrderId).toBe('98');
  await send(intake);
  expect(orders().at(-1)).toEqual(['34 ABC 123', 'Fatma Öztürk', 'Fren']);
  expect([orders().length, world.customers.length, request.service_order_id]).toEqual([2, customers, 98]);
});

test('an intake that a colleague was faster with goes on saying so, until the member follows him', async () => {
  const { open, world, waiting, container } = await start();
  const former = await open({ plate: '34 CYR 215', appointmentRequestId: '1' });
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 2, status: 'received' });
  world.appointmentRequests.find(({ id }) => id === 1)!.service_order_id = 98;
  await send(former);
  former.dispose();
  expect(await container.read(pendingIntakeDraftProvider.future)).toBeUndefined();
  expect((await open()).form.texts.plate.text).toBe('');

  const intake = await open({ plate: '34CYR215' });
  const words = expect.stringContaining('iş emri zaten açıldı');
  expect([intake.form.appointmentId, intake.state.notice?.message]).toEqual(['1', words]);
  intake.giveWayTo('98');
  expect([waiting(), intake.state.notice]).toEqual([[], undefined]);
});

test.each([
  ['a customer whom a colleague has just registered is not registered again', false, 0],
  ['somebody else with the same number is, once the member has said so', true, 1],
])('%s', async (_, isSomebodyElse, added) => {
  const { open, world } = await start();
  let intake = await open();
  const colleagues = { ...world.customers[0]!, id: 99, full_name: 'Deniz Er', phone: '05320009988' };
  if (isSomebodyElse) world.customers.push(colleagues);
  type(intake, '34 ABC 123', { name: 'Deniz', phone: '0532 000 99 88' });
  await intake.form.match.settle();
  if (isSomebodyElse) {
    intake.form.match.dismiss();
    intake.form.draft.save();
    intake.dispose();
    intake = await open();
    await intake.form.match.settle();
  } else world.customers.push(colleagues);
  const before = world.customers.length;
  await send(intake);
  expect(world.customers).toHaveLength(before + added);
  expect(world.serviceOrders.at(-1)!.customer_id === 99).toBe(!isSomebodyElse);
});

test.each([
  ['at once when the page has said so', true, []],
  ['after a word about it when nobody could have seen it', false, ['Kayıt yapılamadı. Bu araç zaten serviste.']],
])('a car that is in the workshop gets a second order %s', async (_, isShown, words) => {
  const { open, orders, world } = await start();
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 2, status: 'received' });
  const intake = await open();
  type(intake, '34 CYR 215');
  if (isShown) await intake.form.lookup.settle();
  if (!(await send(intake))) await send(intake);
  expect([warned(), orders().length]).toEqual([words, 2]);
});

test('while nobody can tell whether a car is here already, it gets an order only from who has been told so', async () => {
  const { open, orders, world, network } = await start();
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 2, status: 'received' });
  network.intercept = ({ url }) => (url.includes('/search?') ? Response.json({}, { status: 500 }) : undefined);
  const intake = await open();
  type(intake, '34 CYR 215');
  expect([await send(intake), orders().length]).toEqual([undefined, 1]);
  expect(warned()).toEqual(['Kayıt yapılamadı. Aracın açık iş emri olup olmadığı denetlenemedi.']);
  network.intercept = undefined;
  expect([await send(intake), orders().length]).toEqual([undefined, 1]);
  expect(warned().at(-1)).toBe('Kayıt yapılamadı. Bu araç zaten serviste.');
  await send(intake);
  expect(orders()).toHaveLength(2);
});

test('while nobody can tell whether an appointment has its order, it gets one only from who has been told so', async () => {
  const { open, orders, world, network } = await start();
  // Under another plate than the one that was asked for.
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 2, status: 'received' });
  world.appointmentRequests.find(({ id }) => id === 1)!.service_order_id = 98;
  network.intercept = ({ url }) =>
    url.endsWith('/appointment-requests') ? Response.json({}, { status: 500 }) : undefined;
  const intake = await open({ plate: '34 ABC 123', appointmentRequestId: '1' });
  await send(intake);
  network.intercept = undefined;
  await send(intake);
  const words = ['Aracın açık iş emri olup olmadığı denetlenemedi.', 'Bu randevunun iş emri zaten açıldı.'];
  expect([orders().length, warned()]).toEqual([1, words.map((told) => `Kayıt yapılamadı. ${told}`)]);
});

test('on a page that was left open overnight, the next car has come today', async () => {
  const { open, world } = await start();
  const intake = await open();
  type(intake, '34 CYR 2');
  intake.form.draft.save();
  const tomorrow = AppClock.now().add({ hours: 14 });
  onTestFinished(AppClock.replace(() => tomorrow));
  type(intake, '34 CYR 215');
  await send(intake);
  expect(world.serviceOrders.at(-1)?.intake_at).toBe(IstanbulTime.toApi(tomorrow));
});

test.each([
  ['on the same day', 0, 'Klima'],
  ['with the same complaint', 24, 'Fren'],
])('a visit whose reply was lost is not taken for the next one, %s', async (_, hours, complaint) => {
  const { open, loseReply, network, orders, world } = await start();
  const former = await open();
  loseReply('service-orders');
  type(former, '34 CYR 215', { complaint: 'Fren' });
  await send(former);
  network.intercept = undefined;
  former.dispose();
  world.serviceOrders.at(-1)!.status = 'delivered';
  const later = AppClock.now().add({ hours });
  onTestFinished(AppClock.replace(() => later));
  const intake = await open();
  type(intake, '34 CYR 215', { complaint });
  await send(intake);
  const words = 'Bu kabulün iş emri kapanmış. Yenisi için taslağı silip yeniden başlayın.';
  expect([orders(), intake.state.notice?.message]).toEqual([
    [['34 CYR 215', 'Ayşe Şahin', 'Fren']],
    expect.stringContaining(words),
  ]);
  intake.deleteDraft();
  type(intake, '34 CYR 215', { complaint });
  await send(intake);
  expect(orders()).toHaveLength(2);
});

test("an appointment's intake is found again by an address without its plate, as the browser keeps it", async () => {
  const { open } = await start();
  const former = await open({ plate: '34 ABC 123', appointmentRequestId: '1' });
  type(former, '34 ABC 123', { complaint: 'Fren' });
  former.dispose();
  const intake = await open({ appointmentRequestId: '1' });
  expect(intake.form.texts.trimmed).toMatchObject({ plate: '34 ABC 123', complaint: 'Fren' });
});

test('an order whose request never arrived is no second one beside that of a colleague', async () => {
  const { open, orders, world, network } = await start();
  const request = world.appointmentRequests.find(({ id }) => id === 1)!;
  const intake = await open({ plate: '34 ABC 123', appointmentRequestId: '1' });
  network.intercept = ({ method, url }) =>
    method === 'POST' && url.endsWith('/service-orders') ? Promise.reject(new TypeError('Failed to fetch')) : undefined;
  await send(intake);
  network.intercept = undefined;
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: world.vehicles.at(-1)!.id });
  request.service_order_id = 98;
  await send(intake);
  expect([orders().length, warned()]).toEqual([1, ['Kayıt yapılamadı. Bu randevunun iş emri zaten açıldı.']]);
  await send(intake);
  expect([orders().length, request.service_order_id]).toEqual([2, 98]);
});

test('whoever has asked for an appointment and is registered is not registered again', async () => {
  const { open, world } = await start();
  const customers = world.customers.length;
  const asked = { customerName: 'Ayşe', customerPhone: '0533 555 01 02' };
  const appointment = { ...AppointmentRequestItem.partial('9', 'new'), ...asked };
  const intake = await open({ plate: '34 ABC 123', appointmentRequestId: '9', appointment });
  await send(intake);
  expect([world.serviceOrders.at(-1)?.customer_id, world.customers.length]).toEqual([2, customers]);
});

test('the asked plate opens, and the draft that was left waits beside it', async () => {
  const { open, waiting } = await start();
  const former = await open();
  type(former, '34 ABC 123', { complaint: 'Fren' });
  former.dispose();
  const intake = await open({ plate: '34CYR215' });
  expect([intake.form.texts.trimmed.plate, intake.state.notice, waiting()]).toEqual([
    '34 CYR 215',
    undefined,
    ['34 ABC 123'],
  ]);
  expect((await open({ plate: '34abc123' })).form.texts.trimmed.complaint).toBe('Fren');
});

test('a typo in the plate of an intake that waits can be put right; another car is typed over it as before', async () => {
  const { open, waiting } = await start();
  const former = await open();
  type(former, '34 ABC 123', { complaint: 'Fren' });
  former.dispose();
  const intake = await open();
  const retype = (...plates: string[]) => {
    for (const plate of plates) {
      type(intake, plate);
      intake.form.draft.save();
    }
    return [intake.form.texts.trimmed.complaint, waiting().toSorted()];
  };
  expect(retype('34 ABC 12', '34 ABC 1', '34 ABC 12', '34 ABC 124')).toEqual(['Fren', ['34 ABC 124']]);
  expect(retype('34 AB', '3', '', '3', '35', '35 K 1234')).toEqual(['', ['34 ABC 124', '35 K 1234']]);
});

test.each([
  ['a typo that is put right to a registered plate keeps', '34 CYR 216', '34 CYR 215', ['34 CYR 215 Fren']],
  ["a fleet's next car does not get", '34 CYR 215', '34 CYR 216', ['34 CYR 215 Fren', '34 CYR 216 ']],
])('%s what waits under a similar plate', async (_, plate, next, kept) => {
  const { open, container } = await start();
  const former = await open();
  type(former, plate, { complaint: 'Fren' });
  former.dispose();
  const intake = await open();
  await intake.form.lookup.settle();
  for (const typed of ['34 CYR 21', next]) {
    type(intake, typed);
    intake.form.draft.save();
  }
  const intakes = container.read(intakesProvider);
  expect(intakes.map(({ plate, complaint }) => `${plate} ${complaint}`).toSorted()).toEqual(kept);
});

test.each(['on the same page', 'on the next one'])(
  'until something is sent, a car typed over a similar plate %s is not bound to the customer who was found',
  async (place) => {
    const { open, network, orders } = await start();
    const former = await open();
    type(former, '34 ABC 123', { phone: '0533 555 01 02', complaint: 'Fren' });
    await Promise.all([former.form.lookup.settle(), former.form.match.settle()]);
    network.down = true;
    await send(former);
    network.down = false;
    if (place === 'on the next one') former.dispose();
    const intake = place === 'on the next one' ? await open() : former;
    await intake.form.match.settle();
    type(intake, '34 ABC 124');
    expect([intake.form.customerLocked, intake.form.texts.trimmed.complaint]).toEqual([false, 'Fren']);
    type(intake, '34 ABC 124', { phone: '0532 000 99 88' });
    await send(intake);
    expect(orders()).toEqual([['34 ABC 124', '0532 000 99 88', 'Fren']]);
  },
);

test('a customer who was made for one car does not go to the next, however similar its plate', async () => {
  const { open, network, orders, waiting } = await start();
  const intake = await open();
  network.intercept = ({ method, url }) =>
    method === 'POST' && url.endsWith('/vehicles') ? Response.json({}, { status: 429 }) : undefined;
  type(intake, '34 ABC 123', { name: 'Ali' });
  await send(intake);
  network.intercept = undefined;
  type(intake, '34 ABC 124', { name: 'Veli' });
  await send(intake);
  expect([orders(), waiting()]).toEqual([[['34 ABC 124', 'Veli', null]], ['34 ABC 123']]);
});

test("once the plate is put right, a colleague's order for the former one is not in the way", async () => {
  const { open, world, container } = await start();
  const intake = await open();
  type(intake, '34 CYR 215', { complaint: 'Fren' });
  await intake.form.lookup.settle();
  world.serviceOrders.push({ ...world.serviceOrders[0]!, id: 98, vehicle_id: 2, status: 'received' });
  await send(intake);
  expect(intake.state.notice?.message).toContain('Bu araç zaten serviste.');
  type(intake, '34 CYR 216');
  intake.form.draft.save();
  expect(intake.state.notice).toBeUndefined();
  expect(await container.read(pendingIntakeDraftProvider.future)).toMatchObject({ complaint: 'Fren' });
});

test('a page that is left while its plate is deleted comes back with that, and not for the next car', async () => {
  const { open, waiting } = await start();
  const former = await open();
  type(former, '34 ABC 123', { complaint: 'Fren', phone: '0532 000 99 88' });
  former.dispose();
  const second = await open();
  type(second, '');
  second.dispose();
  const intake = await open();
  expect(intake.form.texts.trimmed.plate).toBe('34 ABC 123');
  type(intake, '06 XY 555');
  intake.form.draft.save();
  expect([intake.form.texts.trimmed.phone, waiting().toSorted()]).toEqual(['', ['06 XY 555', '34 ABC 123']]);
});

test('a plate that was left half typed can be completed; another one typed over it belongs to another car', async () => {
  const { open, waiting } = await start();
  const former = await open();
  type(former, '34 ABC', { complaint: 'Fren' });
  former.dispose();
  const intake = await open();
  type(intake, '34 ABC 123');
  expect(intake.form.texts.trimmed.complaint).toBe('Fren');
  intake.form.draft.saveWaiting();
  type(intake, '35 K 1');
  expect([intake.form.texts.trimmed.complaint, waiting()]).toEqual(['', ['34 ABC 123']]);
});

test('once a car has its order, nothing that was typed about it before waits to be sent', async () => {
  const { open, waiting } = await start();
  const former = await open();
  type(former, '34 CYR 215', { complaint: 'Fren' });
  former.dispose();
  const intake = await open({ customerId: '2' });
  expect([intake.form.texts.trimmed.plate, waiting()]).toEqual(['', ['34 CYR 215']]);
  type(intake, '34 CYR 215');
  await send(intake);
  expect(waiting()).toEqual([]);
});

test('the server hears that a photo has told of the vehicle, also of one that the workshop knows', async () => {
  const { open, world } = await start();
  const intake = await open();
  intake.form.texts.photoFill.applyOutcome({ knownVehicle: Vehicle.fromJson({ id: 2, plate: '34 CYR 215' }) });
  type(intake, '34 CYR 215');
  await send(intake);
  const order = world.requests.findLast(({ method }) => method === 'POST');
  expect(order?.headers['x-intake-metrics']).toContain('method=photo_fill');
});

test('what a photo has told makes room for the next car once it is gone, but for what somebody has changed', async () => {
  const { open } = await start();
  const intake = await open();
  const photographed = (plate?: string, brand?: string) => {
    const plateScan = plate && { display: plate, incomplete: false, candidates: [] };
    const recognition = brand && { plateScan, recognition: { isVehicle: true, brand, color: 'Mavi', candidates: [] } };
    intake.takeOver({ state: { plate, recognition } } as unknown as IntakeSessionController);
    const { plate: read, brand: make, color } = intake.form.texts.trimmed;
    return [read, make, color].join();
  };
  expect(photographed('34 ABC 123')).toBe('34 ABC 123,,');
  expect(photographed('34 ABC 123', 'Renault')).toBe('34 ABC 123,Renault,Mavi');
  intake.form.texts.color.text = 'Lacivert';
  expect(photographed('06 DEF 456', 'Fiat')).toBe('06 DEF 456,Fiat,Lacivert');
  expect(photographed()).toBe(',,Lacivert');
  type(intake, '35 GHJ 789');
  expect(photographed('06 DEF 456')).toBe('35 GHJ 789,,Lacivert');
});

test('photos go to the order of their own car: without a plate at first, two cars at once, over a restart', async () => {
  const { open, photograph, holdReply, phone, world } = await start();
  const first = await open();
  await photograph(first, 'front', 'rear');
  first.dispose();
  const again = await open();
  type(again, '34 ABC 123');
  holdReply('service-orders');
  void send(again);
  again.dispose();
  const second = await open();
  await photograph(second, 'door');
  type(second, '34 CYR 215');
  void send(second);
  second.dispose();
  await expect.poll(() => world.serviceOrders.at(-1)?.vehicle_id).toBe(2);

  const next = await start({ world, stored: phone.secureStore.entries, files: phone.keptFiles.files });
  const arrived = ['34 ABC 123: front', '34 ABC 123: rear', '34 CYR 215: door'];
  await expect.poll(async () => (await next.photos()).sort()).toEqual(arrived);
  await expect.poll(() => [next.phone.keptFiles.files.size, next.waiting()]).toEqual([0, []]);
});

test.each(['waits', 'is on its way', 'has arrived'])(
  'photos taken before anybody typed the plate follow the order of that car when it %s',
  async (state) => {
    const { open, photograph, photos, holdReply, orders, network, waiting } = await start();
    const former = await open();
    type(former, '34 CYR 215', { complaint: 'Fren' });
    const answer = holdReply('service-orders');
    if (state !== 'waits') void send(former);
    former.dispose();
    if (state !== 'waits') await expect.poll(orders).toHaveLength(1);

    const intake = await open({ customerId: '2' });
    await photograph(intake, 'front');
    if (state === 'has arrived') answer();
    if (state === 'has arrived') await expect.poll(told).toContain('34 CYR 215');
    type(intake, '34 CYR 215');
    if (state === 'waits') void send(intake);
    intake.dispose();
    answer();
    await expect.poll(photos).toEqual(['34 CYR 215: front']);
    network.intercept = undefined;
    expect([orders(), waiting()]).toEqual([[['34 CYR 215', 'Ayşe Şahin', 'Fren']], []]);
  },
);

test('what is missing on a page is said there, while one above it that shows the same intake asks to look', async () => {
  const { open, network } = await start();
  const below = await open();
  let answer = () => {};
  const answered = new Promise<undefined>((resolve) => {
    answer = () => resolve(undefined);
  });
  network.intercept = () => answered;
  type(below, '34 ABC 123');
  const sent = below.submit(() => false);
  const above = await open({ plate: '34 ABC 123' });
  expect(above.state.sending).toBe(true);
  answer();
  await sent;
  expect(above.state).toMatchObject({ sending: false, notice: { warning: false } });
  expect(warned()).toEqual([]);
});

test('two pages that show one intake agree on its photos', async () => {
  const { open, photograph, photos, container } = await start();
  const below = await open();
  type(below, '34 CYR 215');
  below.form.draft.save();
  const above = await open();
  await photograph(above, 'front');
  below.form.draft.save();
  expect(container.read(intakesProvider)).toMatchObject([{ hasPhotos: true }]);
  void send(above);
  above.dispose();
  await expect.poll(photos).toEqual(['34 CYR 215: front']);
});

test('a deleted draft takes its photos along, and the next car begins without any', async () => {
  const { open, photograph, photos, phone } = await start();
  const intake = await open();
  await photograph(intake, 'front');
  await expect.poll(() => phone.keptFiles.files.size).toBe(2);
  intake.deleteDraft();
  await expect.poll(() => phone.keptFiles.files.size).toBe(0);
  type(intake, '34 CYR 215');
  await send(intake);
  expect(await photos()).toEqual([]);
});

describe('with a template', () => {
  const plate = '34 ABC 123';

  async function begin() {
    const session = await start();
    const { open, world } = session;
    const intake = await open();
    type(intake, plate, { name: 'Ali', complaint: 'Bakım' });
    intake.form.chooseTemplate(2);
    const planned = () => world.workItems.filter((row) => row.service_order_id === world.serviceOrders.at(-1)?.id);
    return { ...session, intake, work: () => planned().map(({ name }) => name) };
  }

  test('the order is opened with its work, and the member hears what became of it', async () => {
    const { intake, orders, work } = await begin();
    await send(intake);
    expect(orders()).toEqual([[plate, 'Ali', 'Bakım']]);
    expect(work()).toEqual(['Yağ ve filtre değişimi', 'Buji değişimi']);
    expect(told()).toEqual([
      `${plate}\nYıllık bakım şablonundan 2 kalem eklendi.\nPolen filtresi değişimi eklenemedi: kalem artık katalogda yok.`,
    ]);
  });

  test('a repeated attempt finds the same order, although the template is gone by then', async () => {
    const { intake, orders, work, loseReply, network, world } = await begin();
    loseReply('service-orders');
    await send(intake);
    expect(intake.form.templateLocked).toBe(true);
    network.intercept = undefined;
    world.orderTemplates = [];
    await send(intake);
    expect(orders()).toEqual([[plate, 'Ali', 'Bakım']]);
    expect(work()).toHaveLength(2);
    expect(told()).toHaveLength(1);
  });

  test('one that was deleted is left out', async () => {
    const { intake, world, work, orders } = await begin();
    world.orderTemplates = [];
    await send(intake);
    expect(orders()).toHaveLength(1);
    expect(work()).toEqual([]);
  });

  test('one that was deleted while it was on the page is left out of the next attempt', async () => {
    const { intake, world, work, orders, container } = await begin();
    container.listen(orderTemplatesProvider, () => {});
    await container.read(orderTemplatesProvider.future);
    world.orderTemplates = [];
    await send(intake);
    expect(orders()).toEqual([]);
    await send(intake);
    expect(orders()).toHaveLength(1);
    expect(work()).toEqual([]);
  });

  test('nothing is sent as long as nobody knows what is in it', async () => {
    const { intake, network, world, orders, waiting } = await begin();
    network.intercept = ({ url }) =>
      url.includes('templates') ? Response.json({ message: 'Bakım var.' }, { status: 503 }) : undefined;
    const before = world.customers.length;
    await send(intake);
    expect(warned()).toEqual(['İş emri şablonları okunamadı. Bağlantıyı kontrol edip yeniden gönderin; taslak saklı.']);
    expect([orders(), world.customers.length, waiting()]).toEqual([[], before, [plate]]);
    network.intercept = undefined;
    await send(intake);
    expect(orders()).toHaveLength(1);
  });

  test('a page that shows what a closed one could not send knows the car, and says so', async () => {
    const { open, network } = await start();
    const closed = await open();
    type(closed, '34 CYR 215');
    closed.form.chooseTemplate(2);
    let fail = () => {};
    const failed = new Promise<void>((resolve) => {
      fail = resolve;
    });
    network.intercept = ({ url }) =>
      url.includes('templates') ? failed.then(() => new Response('', { status: 503 })) : undefined;
    void send(closed);
    closed.dispose();
    const intake = await open({ plate: '34 CYR 215' });
    fail();
    await expect.poll(() => intake.form.lookup.state.phase).toBe('found');
    expect(intake.state).toMatchObject({ sending: false, notice: { warning: true } });
  });
});
