/*
 * Checks that an offer is neither taken nor revised when its terms on the server differ from those
 * the member saw. The tests change the offer behind the back of the object they hold, then try
 * again with matching terms.
 */
import { expect, test } from 'vitest';
import { ApiJobPoolRepository } from '~/data/api/ApiJobPoolRepository';
import { signIn } from '~/testing/session';
import { reviseSeenOffer, selectSeenOffer } from './seenOffer';

const pool = new ApiJobPoolRepository();

test('an offer is taken at the price that was seen, or not at all', async () => {
  const { world } = await signIn();
  const own = '2';
  const seen = (await pool.leadDetail(own)).offers[0]!;
  const row = world.poolOffers.find(({ id }) => String(id) === seen.id) as { price?: number };
  // Changes the row directly, as if the offer had been revised after it was read.
  row.price = 9_000;
  await expect(selectSeenOffer(pool, own, seen)).rejects.toThrow('az önce değişti');
  // With the old price back the same object is accepted, so it is the terms that count.
  row.price = seen.price;
  await selectSeenOffer(pool, own, seen);
  expect((await pool.leadDetail(own)).status).toBe('reserved');
});

test("a colleague's revision is not written over unseen", async () => {
  const { world } = await signIn();
  const foreign = String(world.poolLeads.find(({ status, poster_id }) => status === 'open' && poster_id !== 1)!.id);
  const offer = { offerType: 'fixed', price: 900, message: '' };
  const seen = await pool.submitOffer(foreign, offer);
  await pool.reviseOffer(foreign, { ...offer, price: 800 });
  // The server holds 800 while seen still says 900, so 850 is refused. With 800 as the seen price
  // it goes through.
  await expect(reviseSeenOffer(pool, foreign, seen, { ...offer, price: 850 })).rejects.toThrow('az önce değişti');
  await reviseSeenOffer(pool, foreign, { ...seen, price: 800 }, { ...offer, price: 850 });
  expect((await pool.leadDetail(foreign)).myOffer!.price).toBe(850);
});
