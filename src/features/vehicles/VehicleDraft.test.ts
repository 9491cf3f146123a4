/*
 * Checks what a draft saves after some of its texts were typed over, and how a plate is grouped
 * during typing. All cases start from one stored vehicle with a German plate.
 */
import { expect, test } from 'vitest';
import { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleDraft } from './VehicleDraft';

/**
 * The chassis number holds a hyphen on purpose: saving normalises it to 'WVW12' even if nobody
 * touched it.
 */
const stored = Vehicle.fromJson({
  id: 7,
  plate_display: 'B RV 2041',
  plate_normalized: 'BRV2041',
  plate_country: 'D',
  brand: 'Volkswagen',
  model: 'Golf',
  year: 2017,
  mileage: 139_800,
  chassis_no: 'WVW-12',
  color: 'Gri',
  vehicle_kind: 'commercial',
  start_stop: true,
});

type Typed = Partial<Record<keyof VehicleDraft['texts'], string>>;

// Each row gives a name, the texts typed and the part of the saved vehicle to compare. Unlisted
// fields are not checked.
test.each<[string, Typed, Partial<Vehicle>]>([
  ['nothing', {}, { plateDisplay: 'B RV 2041', plateCountry: 'D', mileage: 139_800, vehicleKind: 'commercial' }],
  ['a Turkish plate', { plate: '34abc123' }, { plateDisplay: '34 ABC 123', plateCountry: undefined }],
  ['another foreign plate', { plate: 'b-rv 2042' }, { plateDisplay: 'B RV 2042', plateCountry: undefined }],
  ['the same plate otherwise', { plate: 'b-rv-2041' }, { plateDisplay: 'B RV 2041', plateCountry: 'D' }],
  ['kilometres in groups', { mileage: '140.250' }, { mileage: 140_250 }],
  ['kilometres with a blank', { mileage: ' 140 250 ' }, { mileage: 140_250 }],
  ['no number', { mileage: '12a', year: '20x7' }, { mileage: 139_800, year: 2017 }],
  ['blanks', { mileage: '', year: '', color: ' ' }, { mileage: 139_800, year: 2017, color: '' }],
  ['the numbers of the papers', { engineNo: ' d4f 740 ' }, { chassisNo: 'WVW12', engineNo: 'D4F 740' }],
])('typing %s', (_, typed, saved) => {
  const draft = new VehicleDraft(stored);
  for (const [name, text] of Object.entries(typed)) draft.texts[name as keyof Typed].text = text;
  expect(draft.toVehicle('')).toMatchObject(saved);
});

test('only a whole Turkish plate falls into its groups while it is typed', () => {
  // Taken off the draft and passed to map on its own, which works because groupPlate is an arrow
  // function bound to its draft.
  const { groupPlate } = new VehicleDraft(stored);
  expect(['34 A', '34abc123', '99ABC123', 'b-rv-2041'].map(groupPlate)).toEqual([
    '34 A',
    '34 ABC 123',
    '99ABC123',
    'b-rv-2041',
  ]);
});
