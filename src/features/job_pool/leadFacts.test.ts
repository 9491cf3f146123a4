/*
 * Checks which lines are told of a lead, above all that unknown or missing values leave out their
 * line.
 */
import { expect, test } from 'vitest';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { leadFacts } from './leadFacts';

// A model without a brand gives no vehicle line. "constructor" is a name that every object
// inherits, so it must not pass for a known status.
test.each([
  [
    { brand: 'Fiat', year: 2019, vehicle_status: 'cekici_gerekli' },
    { Araç: 'Fiat 2019', 'Araç durumu': 'Çekici gerekli' },
  ],
  [{ model: 'Egea', vehicle_status: 'constructor', km_band: 'x' }, {}],
  [{ district: 'Pendik', distance_hint: 'far' }, { Konum: 'Pendik' }],
  [
    { budget_band: 'unspecified', offer_count: 3 },
    { Bütçe: 'Belirtilmedi', 'Teklif sayısı': '3' },
  ],
])('of %j is told %j', (json, expected) => {
  const lead = JobPoolLead.tryParse({ id: 1, title: 'Kapı', ...json })!;
  // These lines are there even for a bare lead. `expected` is spread after them, so an offer count
  // of 3 replaces the "0".
  const always = { Durum: 'Açık', Aciliyet: 'Normal', 'Teklif sayısı': '0' };
  expect(Object.fromEntries(leadFacts(lead))).toEqual({ ...always, ...expected });
});
