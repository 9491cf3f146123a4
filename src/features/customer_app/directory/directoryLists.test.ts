/*
 * Checks the plain functions behind the directory's lists without starting an app or a server: the
 * text lines, the reading of an address, the grouping into sections and the filter. Workshops are
 * built from JSON with snake_case fields. Position and time are handed in as arguments, so no
 * result depends on the clock of the machine.
 */
import { expect, test } from 'vitest';
import { parseLocation } from '~/core/router/AppLocation';
import { DirectoryBusiness, DirectoryListResult } from '~/domain/entities/DirectoryBusiness';
import { listPath, nearFrom, openFrom, queryFrom } from './directoryLinks';
import { directorySections } from './directorySections';
import { basicLine, categoriesLine, listTitle, placeLine } from './directoryTexts';
import { filterListing } from './filterListing';

/**
 * The slug doubles as the name, and `more` can override either. The assertion is there because
 * `fromJson` may return nothing.
 */
const shop = (slug: string, more = {}) => DirectoryBusiness.fromJson({ slug, name: slug, ...more })!;

test('the first trades by name, the others by number', () => {
  expect(categoriesLine(['kaportaci', 'boyaci'])).toBe('Kaportacı · Boyacı');
  // Two trades are spelled out by default, so five keys leave 5 - 2 = 3 for the number.
  expect(categoriesLine(['kaportaci', 'boyaci', 'aku', 'yeni_meslek', 'lpg'])).toBe('Kaportacı · Boyacı +3');
});

/**
 * The block label of the site wins over the `address_block` of the workshop, which is why "D" is
 * absent from the first line below.
 */
const site = { name: 'Yeni Sanayi', block_label: 'C Blok' };

test.each([
  ['in a site', { industrial_site: site, address_block: 'D', address_unit: 'No 4' }, 'Yeni Sanayi, C Blok, No 4'],
  ['in a site without a block of its own', { industrial_site: { name: 'S' }, address_block: 'D' }, 'S, D'],
  ['only a number', { address_unit: 'No 4', city: 'Bursa' }, 'No 4'],
  ['a town', { district: 'Nilüfer', city: 'Bursa' }, 'Nilüfer, Bursa'],
  ['nothing', {}, ''],
])('where a workshop is: %s', (_, where, line) => {
  expect(placeLine(shop('a', where))).toBe(line);
  // Without an address the distance stands alone, with no separator before it.
  expect(placeLine(shop('a', where), '2,4 km')).toBe([line, '2,4 km'].filter(Boolean).join(' · '));
});

test('all of a little-known workshop in one line', () => {
  expect(basicLine(shop('a', { categories: ['aku'], city: 'Bursa' }), '850 m')).toBe('Akü · Bursa · 850 m');
});

// Each row holds an address, what is read from it and the title. Only "1" switches a filter on, so
// `acik=true` counts as off, and an `il` with no text counts as none.
test.each([
  ['/m/liste?il=%20Ankara%20&acik=1', { query: { il: 'Ankara' }, openNow: true, nearMe: false }, 'Ankara'],
  ['/m/liste?acik=true&yakin=1&il=', { query: {}, openNow: false, nearMe: true }, 'Yakınındaki dükkânlar'],
  [
    '/m/liste?kategori=aku&yakin=1',
    { query: { kategori: 'aku' }, openNow: false, nearMe: true },
    'Yakınındaki dükkânlar',
  ],
  ['/m/liste?kategori=aku&', { query: { kategori: 'aku' }, openNow: false, nearMe: false }, 'Akü'],
  [
    listPath({ il: 'Şanlıurfa', ilce: 'Birecik', kategori: 'aku' }),
    { query: { il: 'Şanlıurfa', ilce: 'Birecik', kategori: 'aku' }, openNow: false, nearMe: false },
    'Birecik · Akü',
  ],
  [listPath({}), { query: {}, openNow: false, nearMe: false }, 'Dükkânlar'],
])('the address %s says what is listed', (address, wanted, title) => {
  const { query: said } = parseLocation(address);
  const [query, openNow, nearMe] = [queryFrom(said), openFrom(said), nearFrom(said)];
  // `toEqual` ignores keys that are undefined, so `query: {}` matches a query with three unset
  // fields.
  expect({ query, openNow, nearMe }).toEqual(wanted);
  expect(listTitle(query, nearMe)).toBe(title);
});

const slugs = (rows: ReturnType<typeof directorySections>) =>
  rows.map(({ business, heading }) => (heading ? `(${heading.title}) ${business.slug}` : business.slug));

test('workshops with a page come first; the nearest do only where the place is known', () => {
  const listing = DirectoryListResult.split([
    shop('uzak', { lat: 41.5, lng: 29 }),
    shop('temel', { lat: 41.01, lng: 29, basic_listing: true }),
    shop('yakın', { lat: 41.02, lng: 29 }),
  ]);
  // All three lie due north of this point: temel by 0.01 degrees, yakın by 0.02 and uzak by 0.5.
  const at = { lat: 41, lng: 29 };
  const apart = ['(Rehberdeki diğer dükkânlar) temel'];
  expect(slugs(directorySections(listing))).toEqual(['uzak', 'yakın', ...apart]);
  // Without a position `byDistance` has no effect: the groups and the given order stay.
  expect(slugs(directorySections(listing, { byDistance: true }))).toEqual(['uzak', 'yakın', ...apart]);
  expect(slugs(directorySections(listing, { at }))).toEqual(['yakın', 'uzak', ...apart]);
  expect(slugs(directorySections(listing, { at, byDistance: true }))).toEqual(['temel', 'yakın', 'uzak']);
});

test('who does not say when they are open is not open; for an emergency that does not matter', () => {
  // 19:30 UTC is 22:30 in Türkiye, which is inside 20:00-04:00 but past 18:00.
  const fridayNight = Temporal.Instant.from('2025-03-14T19:30:00Z');
  const listing = DirectoryListResult.split([
    shop('sessiz', { emergency_service: true }),
    shop('gece', { working_hours: { Cuma: '20:00-04:00' } }),
    shop('gündüz', { working_hours: { 'Her gün': '08:00-18:00' }, basic_listing: true }),
    shop('nöbetçi', {
      emergency_service: true,
      emergency_hours: { cuma: '08:00-18:00' },
      working_hours: { 'Her gün': 'açık' },
    }),
  ]);
  const left = (openNow: boolean, emergency: boolean) =>
    slugs(directorySections(filterListing(listing, { openNow, emergency }, fridayNight)));
  expect(left(false, false)).toHaveLength(4);
  expect(left(true, false)).toEqual(['gece', 'nöbetçi']);
  // nöbetçi drops out because its emergency hours ended at 18:00, while sessiz names no hours and
  // stays.
  expect(left(false, true)).toEqual(['sessiz']);
  expect(left(true, true)).toEqual([]);
});
