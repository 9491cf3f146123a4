import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

const READY = 162;
const AMOUNTS = { labor_amount: 1234.56, parts_amount: 500, discount_amount: 0, paid_amount: 0 };

/** Opened from the order's own page, with amounts that are known. */
async function openPayment(amounts: Partial<typeof AMOUNTS> = {}) {
  const world = demoWorld();
  Object.assign(orderIn({ world }), AMOUNTS, amounts, { payment_status: 'unpaid', payment_method: null });
  const app = await startApp({ as: 'owner', at: `/orders/${READY}`, world });
  void app.router.push(`/orders/${READY}/payment`);
  return app;
}

const orderIn = ({ world }: Pick<App, 'world'>) => world.serviceOrders.find(({ id }) => id === READY)!;
const field = ({ screen }: App, name: string) => screen.getByRole('textbox', { name });
const save = ({ screen }: App) => screen.getByRole('button', { name: 'Ödemeyi Kaydet' }).click();
const isBack = ({ router }: App) => expect.poll(() => router.current?.location).toBe(`/orders/${READY}`);

test('a changed note leaves the kuruş of the amounts alone', async () => {
  const app = await openPayment();
  await expect.element(field(app, 'İşçilik (₺)')).toHaveValue('1235');
  await expect.element(field(app, 'Ödenen (₺)')).toHaveValue('');
  await field(app, 'Ödeme Notu').fill(' Kalan teslimde ');
  await save(app);
  await expect.element(app.screen.getByText('Ödeme bilgileri kaydedildi.')).toBeVisible();
  await isBack(app);
  expect(orderIn(app)).toMatchObject({ ...AMOUNTS, payment_note: 'Kalan teslimde' });
});

test('what is typed counts as Turkish writes it, and unreadable text is not saved as nothing', async () => {
  const app = await openPayment();
  await field(app, 'Parça (₺)').fill('1.250');
  await field(app, 'Ödenen (₺)').fill('12,5');
  await expect.element(app.screen.getByText('₺2.472,06')).toBeVisible();
  await field(app, 'İndirim (₺)').fill('yüz');
  await save(app);
  await expect.element(app.screen.getByText('Geçerli bir tutar girin')).toBeVisible();
  expect(orderIn(app)).toMatchObject(AMOUNTS);
  await field(app, 'İndirim (₺)').fill('');
  await save(app);
  await isBack(app);
  const saved = { labor_amount: 1234.56, parts_amount: 1250, paid_amount: 12.5, payment_status: 'partially_paid' };
  expect(orderIn(app)).toMatchObject(saved);
});

test('the calculator goes on from what the field stands for', async () => {
  const app = await openPayment();
  const { screen } = app;
  await field(app, 'Parça (₺)').fill('1.250');
  await screen.getByRole('button', { name: 'Hesap makinesi' }).nth(1).click();
  const calculator = screen.getByRole('dialog', { name: 'Parça' });
  for (const key of ['+', '5', '0']) await calculator.getByRole('button', { name: key, exact: true }).click();
  await calculator.getByRole('button', { name: 'Tutarı yaz' }).click();
  await expect.element(field(app, 'Parça (₺)')).toHaveValue('1300');
  await expect.element(screen.getByText('₺2.534,56').first()).toBeVisible();
});

test('whoever types only what he has just received sees that earlier payments are not added, and is asked', async () => {
  const app = await openPayment({ paid_amount: 1000.5 });
  const paid = field(app, 'Ödenen (₺)');
  await expect.element(paid).toHaveAccessibleDescription('Bugüne kadar alınanların toplamı');
  // A tap leaves the stored sum there.
  await paid.click();
  await userEvent.keyboard('5');
  await expect.element(paid).toHaveValue('10015');
  await paid.fill('300');
  await expect.element(app.screen.getByText('Şimdi alınan-₺700,50')).toBeVisible();
  await app.screen.getByRole('button', { name: 'Ödemeyi Kaydet' }).dblClick();
  await app.screen.getByRole('button', { name: 'Düzelt' }).click();
  await expect.element(app.screen.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(paid).toHaveValue('300');
  expect(orderIn(app).paid_amount).toBe(1000.5);
  await save(app);
  await app.screen.getByRole('button', { name: 'Doğru, kaydet' }).click();
  await isBack(app);
  expect(orderIn(app).paid_amount).toBe(300);
});

test('a field follows the order until somebody types in it, or calculates', async () => {
  const app = await openPayment({ paid_amount: 300 });
  const { screen, phone } = app;
  await field(app, 'Parça (₺)').fill('700');
  await screen.getByRole('button', { name: 'Hesap makinesi' }).last().click();
  Object.assign(orderIn(app), { labor_amount: 2000, parts_amount: 900, paid_amount: 400, payment_note: 'Kart' });
  phone.resume();
  await expect.element(screen.getByText('₺2.700')).toBeVisible();
  for (const key of ['+', '5', '0', 'Tutarı yaz']) await screen.getByRole('button', { name: key, exact: true }).click();
  await expect.element(field(app, 'Ödeme Notu')).toHaveValue('Kart');
  await expect.element(field(app, 'Parça (₺)')).toHaveValue('700');
  await field(app, 'İşçilik (₺)').fill('2100');
  await save(app);
  await expect.element(screen.getByText(/Bu arada değişti: Parça «₺900», Ödenen «₺400»\./)).toBeVisible();
});

test('what a colleague took while the phone had ended the app moves no fields, and is told', async () => {
  const app = await openPayment();
  await field(app, 'Ödenen (₺)').fill('500');
  orderIn(app).paid_amount = 300;
  const next = await restartApp(app, { as: 'owner' });
  await expect.element(field(next, 'Ödenen (₺)')).toHaveValue('500');
  await expect.element(next.screen.getByText('Şimdi alınan')).not.toBeInTheDocument();
  await save(next);
  await expect.element(next.screen.getByText(/Bu arada değişti: Ödenen «₺300»\./)).toBeVisible();
  await expect.element(next.screen.getByText('Şimdi alınan₺200')).toBeVisible();
});

test('money that a colleague took meanwhile is told, not written over; his other changes stay', async () => {
  const app = await openPayment();
  await field(app, 'Ödenen (₺)').fill('500');
  Object.assign(orderIn(app), { paid_amount: 300, labor_amount: 2000, status: 'in_progress' });
  await save(app);
  await expect.element(app.screen.getByText(/Bu arada değişti: Ödenen «₺300»\./)).toBeVisible();
  expect(orderIn(app).paid_amount).toBe(300);
  await field(app, 'Ödenen (₺)').fill('800');
  // Another one has taken as much.
  orderIn(app).paid_amount = 800;
  await save(app);
  await expect.element(app.screen.getByText(/Bu arada değişti: Ödenen «₺800»\./)).toBeVisible();
  await field(app, 'Ödenen (₺)').fill('1300');
  await save(app);
  await isBack(app);
  expect(orderIn(app)).toMatchObject({ paid_amount: 1300, labor_amount: 2000, status: 'in_progress' });
});

test('a note that is typed while a payment is on its way is saved without it', async () => {
  const app = await openPayment();
  const { network, screen } = app;
  await field(app, 'Ödenen (₺)').fill('500');
  network.intercept = async ({ method }) => {
    if (method === 'PUT') await field(app, 'Ödeme Notu').fill('Kalan yarın');
    return undefined;
  };
  await save(app);
  await expect.element(screen.getByText('Ödeme bilgileri kaydedildi.')).toBeVisible();
  network.intercept = undefined;
  orderIn(app).paid_amount = 800;
  await save(app);
  await isBack(app);
  expect(orderIn(app)).toMatchObject({ paid_amount: 800, payment_note: 'Kalan yarın' });
});

test('a payment whose reply was lost is saved again without a question', async () => {
  const app = await openPayment();
  const { network } = app;
  await field(app, 'Ödenen (₺)').fill('500');
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'PUT';
    return undefined;
  };
  await save(app);
  await expect.element(app.screen.getByText(/^Kaydedilemedi\./)).toBeVisible();
  network.intercept = undefined;
  network.deaf = false;
  await field(app, 'Ödenen (₺)').fill('600');
  await save(app);
  await isBack(app);
  expect(orderIn(app).paid_amount).toBe(600);
});

test('a payment that has arrived unanswered is no second one once the phone has ended the app', async () => {
  const app = await openPayment({ paid_amount: 100 });
  const { network, backend } = app;
  await field(app, 'Ödenen (₺)').fill('500');
  network.intercept = async (request) => {
    if (!request.url.endsWith('/payment')) return undefined;
    await backend.fetch(request);
    network.down = true;
    throw new TypeError('Failed to fetch');
  };
  await save(app);
  await expect.element(app.screen.getByText(/^Kaydedilemedi\./)).toBeVisible();
  expect(orderIn(app).paid_amount).toBe(500);
  const next = await restartApp(app, { as: 'owner' });
  await expect.element(field(next, 'Ödenen (₺)')).toHaveValue('500');
  await next.atRest();
  await save(next);
  await isBack(next);
});

test('without the right to see amounts nothing is asked; without the right to edit them nothing can be', async () => {
  const apprentice = await startApp({ as: 'employee', at: `/orders/${READY}/payment` });
  await expect.element(apprentice.screen.getByText(/«Tutarları görme»/)).toBeVisible();
  await apprentice.atRest();
  expect(apprentice.world.requests.filter(({ path }) => path.includes(`service-orders/${READY}`))).toEqual([]);
  apprentice.screen.unmount();

  const world = demoWorld();
  const owner = world.memberships.find(({ user_id }) => user_id === 1)!;
  owner.permissions = (owner.permissions as string[]).filter((permission) => permission !== 'payments.edit');
  orderIn({ world }).paid_amount = 500;
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/payment`, world });
  await expect.element(app.screen.getByText('Ödeme düzenleme yetkiniz yok (yalnızca görüntüleme).')).toBeVisible();
  await expect.element(field(app, 'Ödenen (₺)')).toBeDisabled();
  await expect.element(app.screen.getByRole('switch')).toBeDisabled();
  expect(app.screen.getByRole('button', { name: 'Hesap makinesi' }).elements()).toEqual([]);
  expect(app.screen.getByText('Şimdi alınan').elements()).toEqual([]);
  await expect.element(app.screen.getByText('Uzaktan Tahsilat')).toBeVisible();
});
