/*
 * Covers three pieces behind the suggestions in the vehicle forms: folding text for comparison,
 * choosing the candidates and reading the catalogue itself.
 */
import { expect, test } from 'vitest';
import { fold } from '~/core/utils/fold';
import { suggest } from '~/features/vehicle_catalog/suggest';
import { VehicleCatalog } from './VehicleCatalog';

test.each([
  ['İSTANBUL', 'istanbul'],
  ['IŞIK', 'isik'],
  ['Citroën', 'citroen'],
  ['Škoda', 'skoda'],
  ['Mercedes-Benz', 'mercedesbenz'],
  ['C+', 'c+'],
  ['Ñandú', 'andu'],
])('%s is compared as %s', (text, expected) => {
  expect(fold(text)).toBe(expected);
});

// A name that begins with the query goes before one in which a later word does, although they were
// passed the other way round. A query that equals its only match proposes nothing, but the exact
// match stays if there are others.
test.each([
  ['me', ['Kia Sportage Mega', 'Mini', 'Mercedes-Benz', 'Mazda'], ['Mercedes-Benz', 'Kia Sportage Mega']],
  ['clio', ['Clio', 'Megane'], []],
  ['clio', ['Clio', 'Clio Sport'], ['Clio', 'Clio Sport']],
])('"%s" over %j', (query, candidates, expected) => {
  expect(suggest(candidates, query)).toEqual(expected);
});

test('at most 60 are proposed, with and without a query', () => {
  // A blank query filters nothing; both calls stop at 60 of these 80 and keep their order.
  const candidates = Array.from({ length: 80 }, (_, i) => `Model ${i}`);
  expect([suggest(candidates, ' '), suggest(candidates, 'mod')]).toEqual([
    candidates.slice(0, 60),
    candidates.slice(0, 60),
  ]);
});

test('what the catalogue cannot use is left out, names stay as sent', () => {
  const catalog = VehicleCatalog.fromJson({
    data: {
      types: {
        car: { brands: [{ name: ' Fiat ', models: ['Egea', ' ', 500] }, { name: ' ' }, 'Opel'] },
        motorcycle: 1,
      },
      years: [2020, '2021', 2020.5],
      colors: ['Beyaz', '', null],
    },
  });
  expect(catalog).toEqual({
    brands: { car: [{ name: ' Fiat ', models: ['Egea'] }], motorcycle: [] },
    years: [2020],
    colors: ['Beyaz'],
  });
  const models = (brand: string, kind?: string) => catalog && VehicleCatalog.modelsFor(catalog, kind, brand);
  // "fiat" finds " Fiat " despite the case and the spaces. A blank brand finds nothing, and
  // neither does a motorcycle, because the 1 sent for that kind was read as an empty list.
  expect([models('fiat'), models(' '), models('fiat', 'motorcycle')]).toEqual([['Egea'], [], []]);
  expect(VehicleCatalog.fromJson({ data: [] })).toBeUndefined();
});
