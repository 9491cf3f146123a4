/*
 * Reads an offer, changes its price in the test world, and checks that selecting it fails until
 * the price matches again.
 */
import { expect, test } from 'vitest';
import { ApiJobPoolRepository } from '~/data/api/ApiJobPoolRepository';
import { signIn } from '~/testing/session';
import { selectSeenOffer } from './selectSeenOffer';

test('an offer is taken at the price that was seen, or not at all', async () => {
  const { world } = await signIn();
  const pool = new ApiJobPoolRepository();
  const own = '2';
  const seen = (await pool.leadDetail(own)).offers[0]!;
  const row = world.poolOffers.find(({ id }) => String(id) === seen.id) as { price?: number };
  row.price = 9_000;
  await expect(selectSeenOffer(pool, own, seen)).rejects.toThrow('az önce değişti');
  row.price = seen.price;
  await selectSeenOffer(pool, own, seen);
  // Only the second attempt went through, and it is what reserves the lead.
  expect((await pool.leadDetail(own)).status).toBe('reserved');
});
