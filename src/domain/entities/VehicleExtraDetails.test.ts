/*
 * Checks how extra details are read and where the limits for tyre sizes and dates lie.
 */
import { expect, test } from 'vitest';
import { isValidTireDot, isValidTireSize } from '~/features/vehicles/tireChecks';
import { VehicleExtraDetails } from './VehicleExtraDetails';

test('what cannot be read counts as not noted', () => {
  const details = VehicleExtraDetails.fromJson({
    motorcycle_details: { engine_cc: 125.9, key_count: '2', helmet_received: 1, bag_received: false },
    tire_details: { size: ' ', dot: 2423 },
  });
  // 125.9 is cut to 125 and "2" becomes a number, but a 1 is no flag and a numeric `dot` is no
  // text. `toEqual` treats undefined like an absent key.
  expect(details).toEqual({ engineCc: 125, keyCount: 2, bagReceived: false });
  expect(VehicleExtraDetails.fromJson({ motorcycle_details: [], tire_details: null })).toEqual({});
});

test.each([
  ['205/55 R16', true],
  ['2'.repeat(24), true],
  ['2'.repeat(25), false],
  ['R16 205/55', false],
  ['205*55', false],
])('tyre size %s: %s', (size, valid) => {
  expect(isValidTireSize(size)).toBe(valid);
});

// The first two digits are the week: 53 passes, 00 and 54 do not.
test.each([
  ['0123', true],
  ['5399', true],
  ['0023', false],
  ['5423', false],
  ['123', false],
])('tyre date %s: %s', (dot, valid) => {
  expect(isValidTireDot(dot)).toBe(valid);
});
