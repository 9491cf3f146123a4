/*
 * Checks points, shop and redemptions through the repository, and the parsing of a points account
 * by itself. The first test follows one balance through a purchase and a second attempt that is
 * refused, so its steps depend on their order. The second hands JSON straight to the entity and
 * needs no session.
 */
import { expect, test } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import { signIn } from '~/testing/session';
import { ApiRewardsRepository } from './ApiRewardsRepository';

const rewards = new ApiRewardsRepository();

test('a gift is paid from the points that can be spent already', async () => {
  const { world } = await signIn();
  const { balance, pending, pendingItemCount } = await rewards.getPoints();
  expect([balance, pending, pendingItemCount]).toEqual([450, 250, 1]);
  const shop = await rewards.getShopItems();
  // A gift that needs no shipping can be redeemed without an address, whose fields then go out as
  // null.
  const digital = shop.find(({ requiresShipping }) => !requiresShipping)!;
  expect(await rewards.createRedemption(digital.id)).toMatchObject({ pointsSpent: 400, status: 'pending' });
  expect(world.requests.at(-1)!.body).toStrictEqual({
    item_id: 4,
    shipping_name: null,
    shipping_phone: null,
    shipping_address: null,
  });
  // 450 less 400 leaves 50, and the 250 pending points do not count towards it. The same gift at
  // 400 is therefore refused the second time.
  expect((await rewards.getPoints()).balance).toBe(50);
  expect(await rewards.createRedemption(digital.id).catch(errorText)).toBe('Puanınız bu hediyeye yetmiyor.');
});

test('an account without entries is empty, one with a broken entry is refused', () => {
  expect(RewardPointsSummary.fromJson({ balance: 0 })).toMatchObject({ balance: 0, ledger: [], pendingItemCount: 0 });
  expect(() => RewardPointsSummary.fromJson({ ledger: [7] })).toThrow(FormatError);
  // Pending items have to come as a list; a bare number is not taken for their count.
  expect(() => RewardPointsSummary.fromJson({ pending_items: 3 })).toThrow(FormatError);
});
