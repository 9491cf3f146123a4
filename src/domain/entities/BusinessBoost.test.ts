/*
 * Pins the rules for ads and their campaign texts: when an ad is live or queued, who may edit a
 * campaign, what is sent back, and how discounts and typed prices are recognised. Times are
 * compared with a fixed instant, so results do not depend on the clock.
 */
import { expect, test } from 'vitest';
import { BoostCampaign } from './BoostCampaign';
import { BusinessBoost } from './BusinessBoost';

/**
 * The two dates below lie exactly one day to either side of this instant.
 */
const now = Temporal.Instant.from('2025-03-14T12:00:00Z');
const tomorrow = '2025-03-15T12:00:00Z';
const yesterday = '2025-03-13T12:00:00Z';

// The cases with both a countdown and a date make them disagree on purpose: the countdown must
// win, also when it arrives as the text "120". With neither, a scheduled ad stays queued.
test.each([
  [{ status: 'active' }, 'live'],
  [{ status: 'scheduled', starts_in_seconds: 0, starts_at: tomorrow }, 'live'],
  [{ status: 'scheduled', starts_in_seconds: '120', starts_at: yesterday }, 'queued'],
  [{ status: 'scheduled', starts_at: yesterday }, 'live'],
  [{ status: 'scheduled', starts_at: tomorrow }, 'queued'],
  [{ status: 'scheduled' }, 'queued'],
  [{ status: 'expired', starts_at: yesterday }, 'neither'],
])('the ad %j is %s', (json, expected) => {
  const boost = BusinessBoost.fromJson(json);
  expect([BusinessBoost.isLive(boost, now), BusinessBoost.isScheduled(boost, now)]).toEqual([
    expected === 'live',
    expected === 'queued',
  ]);
});

// An empty campaign object still counts as a campaign, so the dealer's may be edited; without one
// there is nothing to edit.
test.each([
  ['dealer', { campaign: {} }, true],
  ['points', { campaign: {} }, false],
  ['points', { campaign: { moderation: { hidden: true } } }, true],
  ['manual', {}, false],
])('a campaign from "%s" with %j may be edited: %s', (source, metadata, editable) => {
  expect(BusinessBoost.campaignEditable(BusinessBoost.fromJson({ source, metadata }))).toBe(editable);
});

test('what moderation says of a campaign is never sent back', () => {
  const campaign = BoostCampaign.fromJson({ title: 'Bahar', text: 'Bakım', moderation: { hidden: true, reason: 'x' } });
  expect(BoostCampaign.toJson(campaign)).toStrictEqual({ title: 'Bahar', text: 'Bakım' });
  const discounted = { ...campaign, previousPrice: 1500 };
  expect(BoostCampaign.toJson(discounted)).toStrictEqual({ title: 'Bahar', text: 'Bakım', previous_price: 1500 });
});

test('discounts are noticed however they are written', () => {
  const claims = ['%20 fırsat', '20 %', 'YÜZDE 15 fırsat', '1.500 TL yerine', 'İNDİRİM', 'indirimli'];
  const others = ['Yüzdeler', 'yerinde bakım', '3 yerinde', 'INDIRIM'];
  expect([...claims, ...others].filter(BoostCampaign.claimsDiscount)).toEqual(claims);
});

// The dot groups thousands and the comma starts the decimals. "0,5" is a readable number but lies
// below the minimum of 1.
test.each([
  ['1.500', 1500],
  ['1.500,50', 1500.5],
  ['₺ 2.000', 2000],
  ['1,5', 1.5],
  ['0,5', undefined],
  ['', undefined],
  ['abc', undefined],
])('the typed price "%s" is %s', (typed, expected) => {
  expect(BoostCampaign.parsePrice(typed)).toBe(expected);
});
