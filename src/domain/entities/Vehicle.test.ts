/*
 * Covers how a vehicle is read, titled, copied and sent. Each test starts from the small `vehicle`
 * helper, whose JSON holds little more than an id, so the expectations also show what absent
 * fields turn into.
 */
import { expect, test } from 'vitest';
import { Vehicle } from './Vehicle';

const vehicle = (json: Record<string, unknown> = {}) => Vehicle.fromJson({ id: 1, ...json });

// `start_stop` is a number in which anything but 0 means true, yet a word counts as not known
// rather than false.
test.each([
  [{ vehicle_kind: '' }, { vehicleKind: 'car' }],
  [{ start_stop: 0 }, { startStop: false }],
  [{ start_stop: 2 }, { startStop: true }],
  [{ start_stop: 'yes' }, { startStop: undefined }],
  [
    { year: '2019', mileage: 'çok' },
    { year: 2019, mileage: undefined },
  ],
  [{ plate_country: '' }, { plateCountry: undefined }],
])('%o reads as %o', (json, expected) => {
  expect(vehicle(json)).toMatchObject(expected);
});

test('the title leaves out what is not known', () => {
  const titles = [{ brand: 'Fiat', model: 'Egea', year: 2019 }, { brand: 'Fiat', year: 2019 }, {}];
  expect(titles.map((json) => Vehicle.title(vehicle(json)))).toEqual(['Fiat Egea (2019)', 'Fiat (2019)', '']);
});

test('a copy clears only what may be cleared', () => {
  const foreign = vehicle({ plate_country: 'DE', fuel_type: 'Dizel', start_stop: true });
  // `fuelType: undefined` leaves "Dizel" in place, while the same value for the country clears it.
  expect(Vehicle.copyWith(foreign, { plateCountry: undefined, fuelType: undefined, model: 'Golf' })).toEqual({
    ...foreign,
    plateCountry: undefined,
    model: 'Golf',
  });
});

test('a vehicle is sent with the plate that it has, and ids as numbers where they are', () => {
  // There is no display plate, so the normalized one is sent. The customer id is no number and
  // becomes null, whereas a recognition id that is no number goes out as it is.
  const foreign = { ...vehicle({ plate_normalized: 'BXY12', customer_id: 'geçici' }), recognitionId: '81' };
  expect(Vehicle.toJson(foreign)).toMatchObject({ plate: 'BXY12', customer_id: null, recognition_id: 81, year: null });
  expect(Vehicle.toJson({ ...foreign, recognitionId: 'r-81' })).toMatchObject({ recognition_id: 'r-81' });
  expect(Vehicle.toJson(vehicle())).not.toHaveProperty('recognition_id');
});
