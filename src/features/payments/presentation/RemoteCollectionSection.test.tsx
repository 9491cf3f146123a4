import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

const READY = 162;

function worldWithoutLinks(): World {
  const world = demoWorld();
  world.paymentLinks = world.paymentLinks.filter(({ service_order_id }) => service_order_id !== READY);
  return world;
}
const linksIn = ({ world }: App) => world.paymentLinks.filter(({ service_order_id }) => service_order_id === READY);
const tap = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();

async function create(app: App, amount: string) {
  await tap(app, 'Ödeme Linki Oluştur');
  await correct(app, amount);
}

async function correct(app: App, amount: string) {
  await app.screen.getByRole('textbox', { name: 'Tutar (₺)' }).fill(amount);
  await tap(app, 'Oluştur');
}

test('a link is made for what is typed, and sent to the customer', async () => {
  const world = demoWorld();
  world.paymentLinks.find(({ service_order_id }) => service_order_id === READY)!.status = 'expired';
  world.serviceOrders.find(({ id }) => id === READY)!.brought_by_phone = '05325550199';
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/payment`, world });
  const { screen, phone } = app;
  await tap(app, 'WhatsApp ile Gönder');
  await expect.element(screen.getByText('Önce bir ödeme linki oluşturun.')).toBeVisible();
  await create(app, '0');
  await expect.element(screen.getByText('Geçerli bir tutar girin.')).toBeVisible();
  await correct(app, '1.250,50');
  await expect.element(screen.getByText(/^Ödeme linki oluşturuldu: https/)).toBeVisible();
  const link = linksIn(app)[1];
  expect(link).toMatchObject({ amount: 1250.5, status: 'created' });
  const copies = screen.getByRole('button', { name: 'Linki kopyala' });
  await expect.poll(() => copies.elements()).toHaveLength(2);
  await copies.first().click();
  await expect.element(screen.getByText('Ödeme linki kopyalandı.')).toBeVisible();
  expect(phone.copied).toEqual([link!.url]);
  await tap(app, 'WhatsApp ile Gönder');
  await expect.poll(() => phone.launched).toHaveLength(1);
  const chat = new URL(phone.launched[0]!);
  expect(chat.pathname).toBe('/905335550123');
  // Most of it remains after that.
  expect(chat.searchParams.get('text')).toMatch(
    /^Merhaba Serkan Yalçın, 34 .* plakalı aracınızın ₺1\.250,50 tutarındaki ödemesi için/,
  );
});

test('a link whose reply was lost is not made twice', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/payment`, world: worldWithoutLinks() });
  const { network, screen } = app;
  await expect.element(screen.getByText('Bu iş emri için henüz ödeme linki oluşturulmadı.')).toBeVisible();
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'POST';
    return undefined;
  };
  await create(app, '500');
  await expect.element(screen.getByText(/^Ödeme linki oluşturulamadı\. /)).toBeVisible();
  network.intercept = undefined;
  network.deaf = false;
  app.router.go('/dashboard');
  app.router.go(`/orders/${READY}/payment`);
  await create(app, '500');
  await expect.element(screen.getByText(/^Ödeme linki oluşturuldu: /)).toBeVisible();
  expect(linksIn(app)).toHaveLength(1);
});

test('no link is made for what a colleague has been paid meanwhile', async () => {
  const world = worldWithoutLinks();
  const order = world.serviceOrders.find(({ id }) => id === READY)!;
  Object.assign(order, { labor_amount: 900, parts_amount: 0, discount_amount: 0, paid_amount: 0 });
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/payment`, world });
  const { screen } = app;
  await tap(app, 'Ödeme Linki Oluştur');
  const amount = screen.getByRole('textbox', { name: 'Tutar (₺)' });
  await expect.element(amount).toHaveValue('900');
  order.paid_amount = 600;
  await tap(app, 'Oluştur');
  await expect
    .element(screen.getByText('Ödeme linki oluşturulamadı. Kalan tutar bu arada değişti: ₺300'))
    .toBeVisible();
  expect(linksIn(app)).toEqual([]);
  await correct(app, '300');
  await expect.element(screen.getByText(/^Ödeme linki oluşturuldu: /)).toBeVisible();
  expect(linksIn(app)).toMatchObject([{ amount: 300 }]);
});

test('what a colleague has taken meanwhile is not asked for by an older link', async () => {
  const world = worldWithoutLinks();
  const order = world.serviceOrders.find(({ id }) => id === READY)!;
  Object.assign(order, { labor_amount: 0, parts_amount: 0, discount_amount: 0, paid_amount: 0 });
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/payment`, world });
  const { screen, phone } = app;
  const links = screen.getByRole('button', { name: 'Linki kopyala' });
  const message = screen.getByRole('button', { name: 'WhatsApp ile Gönder' });
  const sends = async (nth: number, payment: string) => {
    await expect.element(message).toBeEnabled();
    await message.click();
    const sent = () => new URL(phone.launched.at(-1) ?? 'about:blank').searchParams.get('text');
    await expect.poll(sent).toMatch(new RegExp(`aracınızın ${payment} için .* ${linksIn(app)[nth]!.url}$`));
  };
  await create(app, '500');
  await expect.element(links).toHaveLength(1);
  // Nobody knows the price yet.
  await sends(0, '₺500 tutarındaki ödemesi');
  await screen.getByLabelText('İşçilik').fill('4150,40');
  await create(app, '4151');
  await expect.element(links).toHaveLength(2);
  order.labor_amount = 4150.4;
  await sends(1, 'kalan ödemesi');
  order.paid_amount = 3000;
  await sends(0, '₺500 tutarındaki ödemesi');
  order.paid_amount = 4150.4;
  await expect.element(message).toBeEnabled();
  await message.click();
  await expect.element(screen.getByText('Önce bir ödeme linki oluşturun.')).toBeVisible();
  bumpDataVersionRef(app.container);
  await expect.element(screen.getByText('İptal', { exact: true })).toHaveLength(2);
});

test('nobody is asked to pay for an order that was canceled', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}` });
  await new ApiServiceOrderRepository().updateOrderStatus(String(READY), 'canceled', false);
  app.router.go(`/orders/${READY}/payment`);
  await expect.element(app.screen.getByText('İptal', { exact: true })).toBeVisible();
  await expect.element(app.screen.getByRole('button', { name: 'Ödeme Linki Oluştur' })).not.toBeInTheDocument();
});

test('a message is written also when the customer cannot be read', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/payment` });
  await expect.element(app.screen.getByRole('button', { name: 'Linki kopyala' })).toBeVisible();
  app.network.intercept = ({ url }) =>
    url.includes('/customers/') ? Response.json({ message: 'Server Error' }, { status: 500 }) : undefined;
  await tap(app, 'WhatsApp ile Gönder');
  await expect.poll(() => app.phone.launched).toHaveLength(1);
  expect(new URL(app.phone.launched[0]!).searchParams.get('text')).toMatch(/^Merhaba Serkan Yalçın, 34 /);
});
