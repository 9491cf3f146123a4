import { expect, test } from 'vitest';
import type { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { VehicleHintExtractor } from './VehicleHintExtractor';

const { catalogTerms, extract, vehicleLines } = VehicleHintExtractor;

const catalog: VehicleCatalog = {
  brands: {
    car: [
      { name: 'Volkswagen', models: ['Golf'] },
      { name: 'Mercedes-Benz', models: ['C200', '10'] },
    ],
    motorcycle: [{ name: 'Honda', models: ['Activa'] }],
  },
  years: [],
  colors: [],
};
const terms = catalogTerms(catalog, 'car');

test('the names are those of the kind of vehicle, as far as the catalogue is there', () => {
  expect(terms).toEqual(['Volkswagen', 'Golf', 'Mercedes-Benz', 'C200', '10']);
  expect(catalogTerms(catalog, 'motorcycle')).toEqual(['Honda', 'Activa']);
  expect(catalogTerms(undefined, 'car')).toEqual([]);
});

test.each<[line: string, hint: string | undefined]>([
  ['GOLF', 'GOLF'],
  ['★ Golf  GTI ★', 'Golf GTI'],
  ['1.6 TDI', '1.6 TDI'],
  ['MERCEDES BENZ', 'MERCEDES BENZ'],
  ['BENZ', undefined],
  ['C200', 'C200'],
  ['10', undefined],
  ['Golf Servis', undefined],
  ['TDI 0532 55', undefined],
  ['34 GTI 123', undefined],
  ['Volkswagen Golf Golf Golf Golf Golf', undefined],
])('%s gives %s', (line, hint) => {
  expect(extract([line], terms)).toEqual(hint ? [hint] : []);
});

test('each hint is given once, and eight at most; the lines to keep are all of them, as they were read', () => {
  expect(extract(['GOLF', 'Golf', ' golf!'], terms)).toEqual(['GOLF']);
  expect(vehicleLines(['GOLF', 'Yıldız Oto', ' golf!'], terms)).toEqual(['GOLF', ' golf!']);
  const badges = ['TDI', 'TSI', 'TFSI', 'DCI', 'HDI', 'CDI', 'CRDI', 'JTD', 'GTI', 'AMG'];
  expect(extract(badges, [])).toEqual(badges.slice(0, 8));
  expect(extract(['GOLF'], [])).toEqual([]);
});
