/*
 * Checks that a snapshot of tour records can be read from the shapes it arrives in, that
 * unreadable bodies give an empty one, and that writing and reading again keeps the records.
 */
import { expect, test } from 'vitest';
import { OnboardingSnapshot } from './OnboardingSnapshot';

const tour = (body: unknown) => OnboardingSnapshot.fromJson(body).records.get('home');
const none = { records: new Map(), legacyUser: false };

// One record is left of each body: elements without a tour_key and the 7, which is no object, are
// dropped. The empty data in the second has no tours, so the outer object is read.
test.each([
  ['a list in the envelope', { data: { tours: [{ tour_key: 'home', step: 3 }, { step: 4 }, 7], legacy_user: true } }],
  ['an object', { tours: { home: { step: '3' }, reports: 7 }, legacy_user: true, data: {} }],
])('the tours are read from %s', (_, body) => {
  const { records, legacyUser } = OnboardingSnapshot.fromJson(body);
  expect([records.size, records.get('home')?.step, legacyUser]).toEqual([1, 3, true]);
});

test.each([[[]], ['<html>'], [undefined], [{ tours: 'x', legacy_user: 1 }]])('%o holds no tours', (body) => {
  expect(OnboardingSnapshot.fromJson(body)).toEqual(none);
});

// 35 is cut to 20 and -1 raised to 0; 'Skipped' with a capital doesn't match and counts as
// completed.
test.each([
  [{ status: 'skipped', step: 35 }, 'skipped', 20],
  [{ status: 'Skipped', step: -1 }, 'completed', 0],
  [{ step: '3.5' }, 'completed', 0],
])('a record %o counts as %s at step %i', (record, status, step) => {
  expect(tour({ tours: { home: record } })).toMatchObject({ status, step });
});

test('a snapshot outlives storing it', () => {
  const at = '2025-02-10T07:42:00Z';
  const record = { status: 'skipped', step: 2, app_version: '1.4.0', updated_at: at };
  const snapshot = OnboardingSnapshot.fromJson({ tours: { home: record }, legacy_user: true });
  // The time sent as updated_at is written as at, the name that fromJson looks for first.
  const stored = JSON.parse(JSON.stringify(OnboardingSnapshot.toJson(snapshot)));
  expect(stored.tours.home).toEqual({ status: 'skipped', step: 2, app_version: '1.4.0', at });
  expect(OnboardingSnapshot.fromJson(stored)).toEqual(snapshot);
});
