/*
 * Checks how a lead, its offers and an availability are read from loose JSON and put into words.
 * One lead with wrong types in many fields must still be read, with defaults or gaps in their
 * place. The other tests pin the Turkish price summaries and the labels and expiry of an
 * availability.
 */
import { expect, test } from 'vitest';
import { JobPoolAvailability } from './JobPoolAvailability';
import { JobPoolLead } from './JobPoolLead';
import { JobPoolOffer } from './JobPoolOffer';

test('a lead survives whatever its other fields hold, and its lists lose only what cannot be read', () => {
  const lead = JobPoolLead.tryParse({
    id: 7,
    title: 'Kapı boyası',
    trade_label: 3,
    trade_key: 'boyaci',
    year: '2019',
    offer_count: '4',
    poster: 'Ali Usta',
    offers: [null, { price: 5 }, { id: 1, price: '900', submitted_at: 'dün' }],
    photos: [{ id: 1, url: 'a.jpg' }, { url: 'b.jpg' }, { id: 3 }],
    questions: [{ id: 1 }, { id: 2, question_text: 'Parça var mı?' }],
  });
  // The year and the offer count were sent as texts, so one becomes undefined and the other 0.
  // `photoCount` is 3 because it counts the raw array, including the entry without an id that
  // `photos` drops.
  expect(lead).toMatchObject({
    id: '7',
    status: 'open',
    urgency: 'normal',
    tradeLabel: 'boyaci',
    year: undefined,
    offerCount: 0,
    posterName: undefined,
    offers: [{ id: '1', status: 'submitted', offerType: 'fixed', price: undefined, submittedAt: undefined }],
    photos: [{ url: 'a.jpg' }, { url: undefined }],
    photoCount: 3,
    questions: [{ id: '2', questionText: 'Parça var mı?' }],
  });
  expect([null, [], { id: 7 }, { title: 'Kapı boyası' }].map(JobPoolLead.tryParse).filter(Boolean)).toEqual([]);
});

test.each([
  [{ offer_type: 'onsite_assessment', price: 5 }, 'Yerinde görülecek'],
  [{ offer_type: 'range', price_min: 1500, price_max: 2000.5 }, '₺1.500–₺2.000,50'],
  [{ offer_type: 'range', price_min: 1500 }, '—'],
  [{ offer_type: 'starting', price: 1500 }, '₺1.500 başlangıç'],
  [{ offer_type: 'starting' }, '—'],
  [{ price: 0 }, '₺0'],
])('the offer %j costs %s', (json, expected) => {
  // An id is enough for an offer to be read, so the `!` holds; a row without `offer_type` counts
  // as "fixed".
  expect(JobPoolOffer.priceSummary(JobPoolOffer.tryParse({ id: 1, ...json })!)).toBe(expected);
});

test('an availability shows the best words there are for it, until it expires', () => {
  const now = Temporal.Instant.from('2025-03-14T12:00:00Z');
  const read = (json: object) => JobPoolAvailability.tryParse(json)!;
  const labels = [{ status: 'busy', label: 'x' }, { status: 'gece', label: 'Gece açık' }, { status: 'gece' }];
  // For "busy" the app's own words win over the label sent; for "gece" the label is used, and
  // without one the bare status.
  expect(labels.map(read).map(JobPoolAvailability.labelTr)).toEqual(['Şu an doluyum', 'Gece açık', 'gece']);
  // In UTC these are 11:59 and 12:01, a minute either side of `now`; without an end it does not
  // expire.
  const ends = ['2025-03-14T14:59:00+03:00', '2025-03-14T15:01:00+03:00', undefined];
  expect(ends.map((expires_at) => JobPoolAvailability.isExpired(read({ status: 'busy', expires_at }), now))).toEqual([
    true,
    false,
    false,
  ]);
});
