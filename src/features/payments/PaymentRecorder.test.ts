import { assert, expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { signIn } from '~/testing/session';
import { Dice } from '~/testing/storm/Dice';
import { PaymentRecorder } from './PaymentRecorder';

/** Of all exchanges: half of them on the way to the server, half on the way back. */
const LOST = 0.26;

test('on a line that loses a quarter of everything, nine of ten payments are saved, and none is told wrongly', async () => {
  const { network, backend, world } = await signIn();
  Repetition.pausesMs = [0, 0, 0];
  const orders = new ApiServiceOrderRepository();
  const row = world.serviceOrders.find(({ status }) => status === 'in_progress')!;
  const loaded = (await orders.findOrder(String(row.id)))!;
  assert(ServiceOrder.isPriced(loaded));
  const dice = new Dice(1);
  network.intercept = async (request) => {
    const fate = dice.roll();
    if (fate < LOST / 2) throw new TypeError('Failed to fetch');
    const reply = await backend.fetch(request);
    if (fate < LOST) throw new TypeError('Failed to fetch');
    return reply;
  };

  let saved = 0;
  for (let paidAmount = 1; paidAmount <= 100; paidAmount++) {
    const recorder = new PaymentRecorder(orders, [{ ...loaded, paidAmount: row.paid_amount }]);
    const isSaved = await recorder.save({ paidAmount }).then(
      () => true,
      () => false,
    );
    expect(row.paid_amount === paidAmount).toBe(isSaved);
    if (isSaved) saved++;
  }
  expect(saved).toBeGreaterThanOrEqual(90);
});

test('a note leaves alone how an order was paid, and what the app can not read of that', async () => {
  const { world, network } = await signIn();
  const orders = new ApiServiceOrderRepository();
  const row = world.serviceOrders.find(({ status }) => status === 'delivered')!;
  // One that knows more than the app.
  network.intercept = async (request) => {
    if (request.method === 'GET') return undefined;
    return Response.json({ data: Object.assign(row, await request.json()) });
  };
  Object.assign(row, { payment_status: 'refunded', payment_method: 'meal_card', payment_note: null });
  const loaded = (await orders.findOrder(String(row.id)))!;
  assert(ServiceOrder.isPriced(loaded));
  const [mine, colleagues] = [new PaymentRecorder(orders, [loaded]), new PaymentRecorder(orders, [loaded])];
  await colleagues.save({ paymentNote: 'İade edildi' });
  await expect(mine.save({ paymentNote: 'Vadeli' })).rejects.toThrow('Bu arada değişti: Ödeme notu «İade edildi».');
  await mine.save({ paymentNote: 'Vadeli' });
  expect(row).toMatchObject({ payment_status: 'refunded', payment_method: 'meal_card', payment_note: 'Vadeli' });
});
