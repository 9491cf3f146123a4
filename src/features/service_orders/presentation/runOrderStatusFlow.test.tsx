import { expect, onTestFinished, test } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { orderProvider } from '~/features/providers/orders';
import { renderInApp } from '~/testing/renderInApp';
import { type DEMO_USERS, signIn } from '~/testing/session';
import { runOrderStatusFlow } from './runOrderStatusFlow';

/** A page that holds an order in the given status, and whatever the flow leads to. */
async function start(status: string, as: keyof typeof DEMO_USERS = 'owner') {
  const { container, world, network } = await signIn(as);
  await expect.poll(() => container.read(currentUserProvider)).toBeDefined();
  const row = world.serviceOrders.find((order) => order.status === status)!;
  const order = (await container.read(orderProvider(String(row.id)).future))!;
  const { context, screen, router } = await renderInApp('page', [{ path: '/orders/:id/:page', build: () => 'next' }]);
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  const version = container.read(dataVersionProvider);
  return {
    container,
    row,
    world,
    network,
    screen,
    router,
    button,
    move: (preselected?: ServiceOrderStatus) => runOrderStatusFlow({ ...context, container }, order, { preselected }),
    written: () => world.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body),
    reloads: () => container.read(dataVersionProvider) - version,
  };
}

test('a gesture moves the order on once, and can be taken back', async () => {
  const { move, button, screen, written, reloads, row, world } = await start('received');
  const moves = Promise.all([move('inspection'), move('inspection')]);
  const offer = screen.getByRole('dialog', { name: 'Durum: Kontrol Ediliyor' });
  const { plate_display } = world.vehicles.find(({ id }) => id === row.vehicle_id)!;
  const question = `${plate_display}: Müşteriye "Ön Kontrol Tamamlandı" bildirimi göndermek ister misiniz?`;
  await expect.element(offer).toHaveTextContent(question);
  await button('Geri al').click();
  await moves;
  expect([written(), reloads()]).toEqual([[{ status: 'inspection' }, { status: 'received' }], 2]);
});

test('an order that a colleague has moved on stays where he brought it', async () => {
  const { row, move, screen, written, reloads } = await start('received');
  row.status = 'ready';
  await move('inspection');
  await expect.element(screen.getByText('Durum bu arada değişti: Teslime Hazır')).toBeVisible();
  expect([written(), reloads()]).toEqual([[], 1]);
});

test('a status that was picked is kept, and leads to the message that goes with it', async () => {
  const { row, move, button, screen, router, written } = await start('in_progress');
  const moved = move();
  await expect.element(button('İşlemde')).toHaveAttribute('aria-current', 'true');
  await button('Teslime Hazır').click();
  await expect.element(screen.getByText(/"Araç Hazır"/)).toBeVisible();
  await expect.element(button('Geri al')).not.toBeInTheDocument();
  await button('Bildirim Gönder').click();
  await moved;
  expect(written()).toEqual([{ status: 'ready' }]);
  expect(router.current?.location).toBe(`/orders/${row.id}/notify?template=vehicleReady`);
});

test('nobody is reminded of a payment for an order that was canceled', async () => {
  const { move, button, screen, written } = await start('in_progress');
  const moved = move();
  await button('İptal Edildi').click();
  await moved;
  await expect.element(screen.getByText('Durum: İptal Edildi')).toBeVisible();
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
  expect(written()).toEqual([{ status: 'canceled' }]);
});

test('the status that it has already is no change', async () => {
  const { move, button, screen, written } = await start('ready');
  const moved = move();
  await button('Teslime Hazır').click();
  await moved;
  expect(written()).toEqual([]);
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
});

test('a closed order goes back to work only when that is meant', async () => {
  const { move, button, screen, written } = await start('delivered');
  const declined = move('ready');
  await button('Vazgeç').click();
  await declined;
  expect(written()).toEqual([]);

  void move('inProgress');
  const text = 'Bu iş "Teslim Edildi" olarak kapandı. "İşlemde" durumuna alınarak yeniden açılacak.';
  await expect.element(screen.getByText(text)).toBeVisible();
  await button('Yeniden Aç').click();
  await expect.element(screen.getByText(/"İşleme Başlandı"/)).toBeVisible();
  expect(written()).toEqual([{ status: 'in_progress', reopen: true }]);
});

test('a vehicle leaves through the delivery page, also one whose order was canceled', async () => {
  const { row, move, button, router, written } = await start('canceled');
  const moved = move();
  await button('Teslim Edildi').click();
  await button('Yeniden Aç').click();
  await moved;
  expect([router.current?.location, written()]).toEqual([`/orders/${row.id}/delivery`, []]);
});

test('whoever may not reopen learns which right is missing', async () => {
  const { move, screen, written } = await start('canceled', 'employee');
  await move('received');
  await expect.element(screen.getByText(/«Kapanmış işi yeniden açma» yetkisi gerekir/)).toBeVisible();
  expect(written()).toEqual([]);
});

test('a refusal stands in the words of the server, and nothing else happens', async () => {
  const { move, screen, network, reloads } = await start('in_progress');
  network.intercept = () => Response.json({ message: 'Önce kalemleri tamamlayın.' }, { status: 422 });
  await move('ready');
  await expect.element(screen.getByText('Önce kalemleri tamamlayın.')).toBeVisible();
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
  expect(reloads()).toBe(0);
});

test('the next step begins where the last one ended, before the order has loaded anew', async () => {
  const { container, row, network, move, button } = await start('received');
  onTestFinished(container.listen(orderProvider(String(row.id)), () => {}));
  network.intercept = ({ method }) =>
    method === 'GET' && row.status === 'inspection' ? new Promise<never>(() => {}) : undefined;
  const moved = move('inspection');
  await button('Hayır').click();
  await moved;
  expect(container.read(orderProvider(String(row.id)))).toMatchObject({
    loading: true,
    value: { status: 'inspection' },
  });
});
