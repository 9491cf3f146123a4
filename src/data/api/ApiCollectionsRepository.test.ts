/*
 * Checks how debts are followed up: new terms for an overdue order, reminders, the figures of the
 * dashboard, customer statements and payment links. The update test loses a reply on purpose and
 * counts the PUT requests that reached the backend, which shows whether something was sent twice.
 * Parsing is tested directly on CollectionsDashboard, and the statement through its provider,
 * because what matters there is the value that a screen gets.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { Repetition } from '~/core/network/repeatLost';
import { FormatError, StateError } from '~/core/utils/errors';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import { customerStatementProvider } from '~/features/customers/customerStatementProvider';
import { signIn } from '~/testing/session';
import { ApiCollectionsRepository } from './ApiCollectionsRepository';
import { ApiPaymentLinkRepository } from './ApiPaymentLinkRepository';

const collections = new ApiCollectionsRepository();
const links = new ApiPaymentLinkRepository();

test('a new due date takes an order off the overdue ones, and a colleague who saw it there is told', async () => {
  const { world, network } = await signIn();
  const { overdue, overdueOrders } = await collections.getDashboard();
  const [order] = overdueOrders as [OverdueOrderSummary];
  // 21:30 UTC is 00:30 on the next day in Istanbul, so the date to be sent is 2099-03-05 and not
  // the 4th.
  const dueDate = Temporal.Instant.from('2099-03-04T21:30:00Z');
  // The reply is lost, and what was sent is found done.
  Repetition.pausesMs = [0];
  // The PUT arrives, but its reply is not heard. Setting deaf anew for each request lets the
  // following reads through, by which the change is found.
  network.intercept = ({ method }) => {
    network.deaf = method === 'PUT';
    return undefined;
  };
  await collections.updateCollection({ ...order, collectionStatus: 'promised', dueDate }, [order]);
  const sent = () => world.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  // One PUT in all: the order has left the overdue ones, which settles the lost reply without
  // sending again.
  expect(sent()).toStrictEqual([{ collection_status: 'promised', due_date: '2099-03-05' }]);
  const { count, total } = (await collections.getDashboard()).overdue;
  expect([count, total]).toEqual([overdue.count - 1, overdue.total - order.remainingAmount]);

  // Starts from the stale order, as a colleague's open screen would. The order is no longer
  // overdue, so the edit is refused.
  const move = collections.updateCollection({ ...order, dueDate: Temporal.PlainDate.from('2099-05-01') }, [order]);
  await expect(move).rejects.toThrow('Bu arada değişti: iş emri artık gecikenler arasında değil.');
  // The refusal comes before anything is sent.
  expect(sent()).toHaveLength(1);
});

test('a reminder is counted; nobody is reminded of what is paid', async () => {
  const { world } = await signIn();
  const order = (await collections.getDashboard()).overdueOrders[0]!;
  await collections.sendReminder(order);
  // The second reminder is a new one although the same old order is passed in: the count goes on
  // to 2.
  expect((await collections.sendReminder(order)).reminderCount).toBe(2);
  const paid = world.serviceOrders.find(({ payment_status }) => payment_status === 'paid')!;
  await expect(collections.sendReminder({ id: String(paid.id), reminderCount: 0 })).rejects.toEqual(
    new StateError('Bu iş emrinde bekleyen ödeme yok.'),
  );
});

test('figures that are missing count as nothing, a broken list of orders does not', async () => {
  // A null or missing figure becomes zero and '1250.50' becomes 1250.5. The stray 7 is dropped
  // from the orders, while an order with nothing remaining is kept.
  const { dueToday, overdue, overdueOrders, paymentLinksAwaiting } = await CollectionsDashboard.fromJson({
    due_today: null,
    overdue: { count: 1, total: '1250.50', orders: [7, { id: 3, remaining_amount: 0 }] },
  });
  expect([dueToday, overdue, paymentLinksAwaiting]).toEqual([{ count: 0, total: 0 }, { count: 1, total: 1250.5 }, 0]);
  expect(overdueOrders).toMatchObject([{ id: '3', remainingAmount: 0 }]);
  // Orders that are no list must fail, or a broken reply would look as if nobody owed anything.
  await expect(CollectionsDashboard.fromJson({ overdue: { orders: 'none' } })).rejects.toBeInstanceOf(FormatError);
});

test('a statement that a member may not see is none; a broken server stays an error', async () => {
  const { container, network } = await signIn('employee');
  const statement = customerStatementProvider('1');
  // An employee gets undefined, so a screen can leave the statement out instead of showing an
  // error.
  expect(await container.read(statement.future)).toBeUndefined();
  network.intercept = () => Response.json({ message: 'Server Error' }, { status: 500 });
  await expect(container.refresh(statement)).rejects.toBeInstanceOf(HttpError);
});

test('a payment link is made for an amount; its refusal arrives as it came', async () => {
  const { world } = await signIn();
  const id = String(world.serviceOrders.find(({ status }) => status === 'in_progress')!.id);
  const link = await links.createPaymentLink(id, 150.5);
  expect(link).toMatchObject({ amount: 150.5, status: 'created' });
  expect(await links.getOrderPaymentLinks(id)).toEqual([link]);
  // Unlike card refusals, this one is not turned into a StateError; callers still see the status
  // 422.
  await expect(links.createPaymentLink(id, 0)).rejects.toMatchObject({ name: 'HttpError', status: 422 });
});
