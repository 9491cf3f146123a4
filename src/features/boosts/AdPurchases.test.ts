/*
 * Tests that an order with an unknown outcome is repeated under one idempotency key until it is
 * settled. The helper `order` plays a row of outcomes through one `AdPurchases` over a fake
 * repository and records what was sent. The last test calls `buy` itself, because it needs two
 * calls to overlap.
 */
import { expect, test, vi } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { MessageError } from '~/core/utils/errors';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import type { BoostOrder, BoostRepository } from '~/domain/repositories/BoostRepository';
import { type AdOrder, AdPurchases } from './AdPurchases';

const lost = new HttpError('receiveTimeout');
const reply = (status: number) => new HttpError('badResponse', { status });
/**
 * The 422 is only in the cause, and the wrapped error still has to count as the server's refusal.
 */
const refused = new MessageError('Puanınız bu reklama yetmiyor.', { cause: reply(422) });

const ORDER: AdOrder = { packageCode: 'vitrin', weeks: 1 };

/** Orders as many times as there are outcomes, each time something else. */
async function order(...outcomes: (Error | undefined)[]) {
  const sent: BoostOrder[] = [];
  const purchase = async (request: BoostOrder) => {
    sent.push(request);
    // Taken by the number of requests sent so far; an undefined outcome lets the purchase succeed.
    const failure = outcomes[sent.length - 1];
    if (failure) throw failure;
    return BusinessBoost.fromJson({});
  };
  const purchases = new AdPurchases({ purchase } as unknown as BoostRepository);
  // The weeks count up from 1, so a recorded request shows which order it came from. Failures are
  // swallowed to let the next attempt run.
  for (const index of outcomes.keys()) await purchases.buy('1', { ...ORDER, weeks: index + 1 }).catch(() => {});
  return { purchases, sent, keys: new Set(sent.map(({ idempotencyKey }) => idempotencyKey)).size };
}

test.each([lost, reply(500), reply(408)])('after %s the same order goes out again', async (failure) => {
  const { purchases, sent, keys } = await order(failure, failure, undefined);
  expect(keys).toBe(1);
  // The later calls asked for 2 and 3 weeks, yet the first order went out each time.
  expect(sent.map(({ weeks }) => weeks)).toEqual([1, 1, 1]);
  expect(purchases.unsettled('1', 'vitrin')).toBeUndefined();
});

test.each([401, 428, 429])('a %i says nothing about an earlier attempt', async (status) => {
  // On a first attempt such a status settles the order, so the next one gets a new key. After a
  // lost attempt it settles nothing: the repeat keeps its key and the order stays open.
  expect(await order(reply(status), undefined)).toMatchObject({ keys: 2 });
  const { purchases, keys } = await order(lost, reply(status));
  expect(keys).toBe(1);
  expect(purchases.unsettled('1', 'vitrin')).toEqual(ORDER);
});

test('what the server has refused is over, and an open order holds back nothing else', async () => {
  const { sent } = await order(lost, refused, undefined);
  // The second call repeats the lost order of 1 week. Its refusal frees the place, so the third
  // call sends its own 3 weeks.
  expect(sent.map(({ weeks }) => weeks)).toEqual([1, 1, 3]);
  const { purchases } = await order(lost);
  expect(purchases.unsettled('1', 'ilce')).toBeUndefined();
  expect(purchases.unsettled('2', 'vitrin')).toBeUndefined();
});

test('who comes back to an order that is still on its way pays for one ad, before and after its reply', async () => {
  const purchase = vi.fn(async () => BusinessBoost.fromJson({}));
  const purchases = new AdPurchases({ purchase } as unknown as BoostRepository);
  const first = purchases.buy('1', ORDER);
  // Already there without awaiting `first`, since `buy` stores the order before its first pause.
  // This is the same object as `ORDER`, which the calls below rely on.
  const open = purchases.unsettled('1', 'vitrin')!;
  const boost = await purchases.buy('1', open);
  expect([await first, await purchases.buy('1', open)]).toEqual([boost, boost]);
  expect(purchase).toHaveBeenCalledTimes(1);
  // Bought orders are recognised by identity, so a copy with equal contents is a new purchase.
  await purchases.buy('1', { ...ORDER });
  expect(purchase).toHaveBeenCalledTimes(2);
});
