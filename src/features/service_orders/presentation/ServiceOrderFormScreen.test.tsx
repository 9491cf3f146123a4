/*
 * Fills in the form for a new order as a user would and compares what was sent with what the
 * backend then holds. The small helpers take the whole app, since they need its screen, its world
 * or its network. Several tests lose a reply or move the clock, because the form has to tell a
 * correction of an order already made from the wish for another one.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

const field = ({ screen }: App, name: string) => screen.getByRole('textbox', { name });
const press = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();
/**
 * Bodies of the requests that change orders, in the order they were sent; requests to other paths
 * do not count.
 */
const writes = ({ world }: App) =>
  world.requests
    .filter(({ method, path }) => method !== 'GET' && path.includes('/service-orders'))
    .map(({ body }) => body as Record<string, unknown>);
/**
 * A fresh demo world tells how many orders there were at the start, so the rest are new. This
 * holds as long as a test removes none.
 */
const added = ({ world }: App) => world.serviceOrders.slice(demoWorld().serviceOrders.length);

/** The backend makes what it is asked for, and the phone never hears of it. */
function loseAnswer({ network, backend }: App) {
  // The order exists before the error is raised, so the app sees a failed request although the
  // work is done. This applies to any POST until intercept is reset.
  network.intercept = (request) =>
    request.method === 'POST'
      ? backend.fetch(request).then(() => Promise.reject(new TypeError('Failed to fetch')))
      : undefined;
}

async function chooseVehicle({ screen }: App, plate: string) {
  // The button's name starts with the label and goes on with the chosen vehicle, hence a pattern
  // that is open at the end.
  await screen.getByRole('button', { name: /^Araç \*/ }).click();
  await screen.getByRole('button', { name: new RegExp(`^${plate} — `) }).click();
}

test('an order is opened for a registered vehicle, once, and its page follows', async () => {
  const app = await startApp({ as: 'owner', at: '/orders/new' });
  // Sent while empty, the form names both required fields at once.
  await press(app, 'İş Emrini Oluştur');
  await expect.element(app.screen.getByText('Araç seçin')).toBeVisible();
  await expect.element(app.screen.getByText('Şikayet girin')).toBeVisible();

  await chooseVehicle(app, '34 KLM 482');
  await field(app, 'Müşteri Şikayeti *').fill(' Frenden ses geliyor ');
  // Turkish notation: the point groups thousands and the comma starts the decimals, so this is
  // sent as 1250.5.
  await field(app, 'İşçilik (₺)').fill('1.250,50');
  await field(app, 'Parça (₺)').fill('12 lira');
  // "12 lira" is no amount, so this press sends nothing; the single write expected at the end
  // proves it.
  await press(app, 'İş Emrini Oluştur');
  await field(app, 'Parça (₺)').fill('2,5');
  // Two quick clicks must still make one order, which is why the list of others has to be empty.
  await app.screen.getByRole('button', { name: 'İş Emrini Oluştur' }).dblClick();
  await press(app, 'Daha Sonra');

  const [order, ...others] = added(app);
  expect(others).toEqual([]);
  await expect.poll(() => app.router.current?.location).toBe(`/orders/${order?.id}`);
  expect(writes(app)).toMatchObject([
    {
      vehicle_id: 1,
      customer_id: 1,
      owner_name: 'Ahmet Yılmaz',
      brought_by_name: 'Ahmet Yılmaz',
      customer_complaint: 'Frenden ses geliyor',
      labor_amount: 1250.5,
      parts_amount: 2.5,
      status: 'received',
      estimated_delivery_at: null,
    },
  ]);
});

test('from the page of a vehicle it is chosen, and a day that is picked means midnight in Istanbul', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/1' });
  await press(app, 'Yeni İş Emri');
  await field(app, 'Müşteri Şikayeti *').fill('Bakım');
  const today = IstanbulTime.today();
  // The button carries the field's name while no day is set and the date once there is one.
  // Picking, clearing and picking again goes through both names.
  await press(app, 'Tahmini Teslim');
  await press(app, FormatUtils.longDate(today));
  await press(app, `Teslim: ${FormatUtils.date(today)}`);
  await press(app, 'Temizle');
  await press(app, 'Tahmini Teslim');
  await press(app, FormatUtils.longDate(today));
  await press(app, 'İş Emrini Oluştur');
  await press(app, 'Fotoğraf Ekle');
  const [order] = added(app);
  await expect.poll(() => app.router.current?.location).toBe(`/photos/capture?vehicleId=1&orderId=${order?.id}`);
  // Istanbul is three hours ahead of UTC, so its midnight is 21:00 UTC of the day before: 16 March
  // begins at 21:00 on 15 March.
  expect(order?.estimated_delivery_at).toMatch(/T21:00:00.000Z$/);
  // The intake was not picked, so it is the moment of sending and not the start of a day.
  expect(order?.intake_at).not.toMatch(/T21:00:00.000Z$/);
});

test('a form that is open over night takes the vehicle in when it is sent', async () => {
  // Sets the app's clock to a fixed instant and hands the function that undoes it to the end of
  // the test.
  const clock = (time: string) => onTestFinished(AppClock.replace(() => Temporal.Instant.from(time)));
  clock('2027-03-15T15:00:00Z');
  const app = await startApp({ as: 'owner', at: '/orders/new?vehicleId=1' });
  await expect.element(app.screen.getByRole('button', { name: 'Giriş: 15.03.2027' })).toBeVisible();
  clock('2027-03-16T06:00:00Z');
  // Coming back to the app makes the form look at the clock again, and the day on the button moves
  // on.
  app.phone.resume();
  await expect.element(app.screen.getByRole('button', { name: 'Giriş: 16.03.2027' })).toBeVisible();
  await field(app, 'Müşteri Şikayeti *').fill('Bakım');
  await press(app, 'İş Emrini Oluştur');
  // The full instant is compared, not just the day: the order carries the time at which it was
  // sent.
  await expect.poll(() => writes(app)).toMatchObject([{ intake_at: '2027-03-16T06:00:00.000Z' }]);
});

// The vehicle is changed in both cases, so the complaint decides. The same one means that the
// first order was a mistake and is canceled; a different one means that both orders are wanted.
test.each([
  ['another vehicle alone is a correction, and takes it back', 'Bakım', 'canceled'],
  ['with another complaint it is the next order, and the first one stays', 'Klima soğutmuyor', 'received'],
])('what is typed after a lost reply: %s', async (_, next, status) => {
  const app = await startApp({ as: 'owner', at: '/orders/new' });
  const { network, screen } = app;
  loseAnswer(app);
  await chooseVehicle(app, '34 KLM 482');
  await field(app, 'Müşteri Şikayeti *').fill('Bakım');
  await press(app, 'İş Emrini Oluştur');
  await expect.element(screen.getByText(/^Kaydedilemedi\. .* yeniden kaydedin\.$/)).toBeVisible();

  // Answers arrive again from here on, while the form is still open and knows that its first
  // attempt may have gone through.
  network.intercept = undefined;
  await chooseVehicle(app, '34 CYR 215');
  await field(app, 'Müşteri Şikayeti *').fill(next);
  await press(app, 'İş Emrini Oluştur');
  await expect.element(screen.getByRole('dialog', { name: 'İş emri oluşturuldu' })).toBeVisible();
  expect(added(app)).toMatchObject([
    { vehicle_id: 1, status },
    { vehicle_id: 2, status: 'received', customer_complaint: next },
  ]);
});

// In the first case the complaint differs, in the second the earlier order has been delivered
// meanwhile. Either is enough for a new order, even with the vehicle unchanged.
test.each([
  ['Klima soğutmuyor', 'received'],
  ['Bakım', 'delivered'],
])('what was begun for a vehicle waits there; weeks later, "%s" leaves the order %s', async (next, status) => {
  const clock = (time: string) => onTestFinished(AppClock.replace(() => Temporal.Instant.from(time)));
  clock('2027-03-15T07:00:00Z');
  const open = async (app: App) => {
    void app.router.push('/orders/new?vehicleId=1');
    await expect.element(field(app, 'Müşteri Şikayeti *')).toBeVisible();
  };
  const first = await startApp({ as: 'owner' });
  await open(first);
  await field(first, 'Müşteri Şikayeti *').fill('Bakım');
  loseAnswer(first);
  await press(first, 'İş Emrini Oluştur');
  await expect.element(first.screen.getByText(/^Kaydedilemedi/)).toBeVisible();

  // Moves the first order on behind the app's back, then lets three weeks pass, from 15 March to 5
  // April.
  Object.assign(added(first)[0]!, { status });
  clock('2027-04-05T07:00:00Z');
  // The new start begins at another address, so the text found in the form must have been kept on
  // the device for this vehicle.
  const app = await restartApp(first, { as: 'owner', address: '/' });
  await open(app);
  await expect.element(field(app, 'Müşteri Şikayeti *')).toHaveValue('Bakım');
  await field(app, 'Müşteri Şikayeti *').fill(next);
  await field(app, 'Problem Tanımı').fill('Yeni');
  await press(app, 'İş Emrini Oluştur');
  await press(app, 'Daha Sonra');
  // The first order still has no problem description, which shows that the second sending did not
  // overwrite it.
  expect(added(app)).toMatchObject([
    { customer_complaint: 'Bakım', problem_description: null, status },
    { customer_complaint: next, problem_description: 'Yeni', status: 'received' },
  ]);
});

// No vehicle has the id 999, so the field falls back to its general text for a choice it cannot
// name.
test('a vehicle that is gone is said to be, and nothing typed is lost', async () => {
  const app = await startApp({ as: 'owner', at: '/orders/new?vehicleId=999' });
  await expect.element(app.screen.getByRole('button', { name: 'Araç * Seçili araç' })).toBeVisible();
  await expect.element(app.screen.getByText(/^Araç listede yok mu/)).not.toBeInTheDocument();
  await field(app, 'Müşteri Şikayeti *').fill('Bakım');
  await press(app, 'İş Emrini Oluştur');
  await expect.element(app.screen.getByText('Kaydedilemedi. Araç bulunamadı.')).toBeVisible();
  await expect.element(field(app, 'Müşteri Şikayeti *')).toHaveValue('Bakım');
  await app.atRest();
  // Nothing was sent to the orders at all: the missing vehicle is noticed before an order is asked
  // for.
  expect(writes(app)).toEqual([]);
});

test('whoever may not set prices is asked for none', async () => {
  const world = demoWorld();
  const manager = world.memberships.find(({ user_id }) => user_id === 2)!;
  // The right is taken from the membership before the app starts, so the session begins without
  // it.
  manager.permissions = (manager.permissions as string[]).filter((permission) => permission !== 'prices.edit');
  const app = await startApp({ as: 'manager', at: '/orders/new?vehicleId=1', world });
  await field(app, 'Müşteri Şikayeti *').fill('Bakım');
  await expect.element(app.screen.getByText('İlk Ücret Tahmini')).not.toBeInTheDocument();
  await press(app, 'İş Emrini Oluştur');
  await press(app, 'Daha Sonra');
  // Both amounts are still part of the request, as 0, although the form did not ask for them.
  expect(writes(app)).toMatchObject([{ labor_amount: 0, parts_amount: 0 }]);
});
