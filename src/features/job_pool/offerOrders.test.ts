/*
 * Checks each order of offers on the same four, where every order but trust and availability meets
 * one without a value.
 */
import { expect, test } from 'vitest';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { type OfferOrder, sortedOffers } from './offerOrders';

/**
 * By trust, "range" has 10 for its one finished job, "early" has 3 for three checks and "late" has
 * 0. By price, "range" counts with its lower end, 500, before the 900 of "late".
 */
const offers = [
  { id: 'late', submitted_at: '2025-03-14T12:00:00Z', price: 900, business_availability: { status: 'busy' } },
  { id: 'range', price_min: 500, price_max: 2_000, estimated_days: 2, business_verification: { completed_jobs: 1 } },
  {
    id: 'early',
    submitted_at: '2025-03-13T12:00:00Z',
    estimated_days: 5,
    business_availability: { status: 'today' },
    business_verification: { business_info: true, phone: true, trade: true },
  },
  { id: 'gone', status: 'withdrawn', price: 1 },
].map((json) => JobPoolOffer.tryParse(json)!);

test.each<[OfferOrder, string[]]>([
  ['newest', ['late', 'early', 'range']],
  ['price', ['range', 'late', 'early']],
  ['availability', ['early', 'late', 'range']],
  ['trust', ['range', 'early', 'late']],
  ['duration', ['range', 'early', 'late']],
])('by %s', (order, ids) => {
  // The withdrawn offer would be the cheapest at 1, but is missing from every list as it can no
  // longer be taken.
  expect(sortedOffers(offers, order).map(({ id }) => id)).toEqual(ids);
});
