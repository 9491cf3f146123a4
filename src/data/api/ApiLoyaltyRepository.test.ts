/*
 * Tries the loyalty repository on the demo workshop that `signIn` sets up. The tests call the
 * repository, then look at the world's own orders and at the requests it recorded, so both the
 * outcome and what was sent are checked.
 */
import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { errorText } from '~/core/utils/errorText';
import type { NewLoyaltyProgram } from '~/domain/repositories/LoyaltyRepository';
import { signIn } from '~/testing/session';
import { ApiLoyaltyRepository } from './ApiLoyaltyRepository';

const loyalty = new ApiLoyaltyRepository();
/** In the demo workshop: of a vehicle that is here for the fifth time. */
const DUE = '156';

test('a reward is given once, however often and under whichever key it is asked for', async () => {
  const { world, network } = await signIn();
  const order = world.serviceOrders.find(({ id }) => String(id) === DUE)!;
  // Two calls at once under one key must both get the same answer; the later call under another
  // key is refused, and the world still holds one discount.
  const [first, second] = await Promise.all([loyalty.apply(DUE, 'mob-1'), loyalty.apply(DUE, 'mob-1')]);
  expect(first).toMatchObject({ state: 'applied', discount: order.discount_amount, canRevert: true });
  expect(second).toEqual(first);
  expect(order.discount_amount).toBeGreaterThan(0);
  expect(await loyalty.apply(DUE, 'mob-2').catch(errorText)).toBe('Bu iş emrinde sadakat indirimi zaten uygulanmış.');
  expect(world.loyaltyDiscounts).toHaveLength(1);

  // Takes the waiting out of repetitions. The setting is static, so it outlasts this test.
  Repetition.pausesMs = [0];
  network.intercept = ({ method }) => {
    // Set anew at each request: the DELETE takes effect but its reply is lost, while the GET that
    // then looks for the outcome is heard.
    network.deaf = method === 'DELETE';
    return undefined;
  };
  expect(await loyalty.revert(DUE)).toMatchObject({ state: 'eligible', visitNumber: 5 });
  expect(order.discount_amount).toBe(0);
  const taken = world.requests.filter(({ method }) => method === 'DELETE');
  // The order that was read back served as the reply, so no second DELETE was needed.
  expect(taken).toHaveLength(1);
  expect(taken[0]!.headers).not.toHaveProperty('idempotency-key');
});

test('a programme is ended before another begins; a fixed amount has no upper limit', async () => {
  const { world } = await signIn();
  const rule: NewLoyaltyProgram = {
    threshold: 3,
    rewardType: 'amount',
    rewardValue: 300,
    maxDiscount: 50,
    minOrder: 0,
    showOnProfile: false,
  };
  // The demo workshop already runs a programme.
  expect(await loyalty.start('mob-1', rule).catch(errorText)).toBe('Zaten bir sadakat programınız var.');
  const { program, eligibleCount } = await loyalty.overview();
  expect(program).toMatchObject({ status: 'active', sentence: 'Her 5. servisinizde %10 indirim (en çok 500 TL)' });
  expect(eligibleCount).toBeGreaterThan(0);
  await loyalty.update(program!.id, { status: 'paused' });
  // The profile setting was not given, so it is not in the body.
  expect(world.requests.at(-1)!.body).toEqual({ status: 'paused' });
  await loyalty.end(program!.id);
  expect(await loyalty.overview()).toMatchObject({ program: undefined, countingStarted: true });

  await loyalty.start('mob-2', rule);
  // The rule asks for at most 50, but for a fixed amount the limit goes out as null.
  expect(world.requests.at(-1)).toMatchObject({
    headers: { 'idempotency-key': 'mob-2' },
    body: {
      visit_threshold: 3,
      reward_type: 'amount',
      reward_value: 300,
      max_discount_try: null,
      min_order_try: 0,
      show_on_profile: false,
    },
  });
});
