/*
 * Tests what the drawn previews of ads say and show: the timeline, the sample lists, the places
 * where an ad is seen, the cover picture and the initials on a plate. Many cases leave out the
 * city, the district or a known trade, because each gap has its own fallback.
 */
import { expect, test } from 'vitest';
import { adHomeSamples, adListRows, adListScopeText, adMockImage, adMockTrade, adSearchText } from './adPlacements';
import { AdTimeline, adTimelineOf } from './adTimeline';
import { plateInitials } from './plateInitials';

// With 0 weeks the package's duration is the only step and the 20 % goes unmentioned. With weeks
// chosen, each week is a step, and a discount above 0 is added with a decimal comma.
test.each([
  ['7 gün', 0, 20, 'Yayına alındığı an → 7 gün → Otomatik kaldırılır'],
  ['7 gün', 3, 0, 'Yayına alındığı an → 1. hafta → 2. hafta → 3. hafta → Otomatik kaldırılır'],
  ['7 gün', 2, 12.5, 'Yayına alındığı an → 1. hafta → 2. hafta → Otomatik kaldırılır (2 hafta · %12,5 süre indirimi)'],
])('%s for %i weeks at %d %%', (duration, weeks, percent, text) => {
  expect(AdTimeline.text(adTimelineOf(duration, weeks, percent))).toBe(text);
});

const KADIKOY = { district: 'Kadıköy', city: 'İstanbul' };
const NOWHERE = { district: '', city: '' };
const subtitles = (place: typeof KADIKOY) => adListRows('listCategory', place, 'aku').map(({ subtitle }) => subtitle);
const labels = (trades: readonly { label: string }[]) => trades.map(({ label }) => label);

test('the drawn lists show the workshop first, and never its own trade among the others', () => {
  expect(subtitles(KADIKOY)).toEqual(['Kadıköy · İstanbul', 'Kadıköy', 'İstanbul geneli']);
  // District and city fall back to each other, and equal ones are not joined, so the first row
  // doesn't read "İstanbul · İstanbul".
  expect(subtitles({ district: '', city: 'İstanbul' })).toEqual(['İstanbul', 'İstanbul', 'İstanbul geneli']);
  // The samples are the first two trades left after taking out the workshop's own: without
  // "lastik" these are "mekanik" and "klima".
  const inDistrict = adListRows('listDistrict', KADIKOY, 'lastik');
  expect(inDistrict.map(({ trade, isMine }) => [trade.label, isMine])).toEqual([
    ['Lastik', true],
    ['Mekanik', false],
    ['Klima', false],
  ]);
  // Without a place even the category list takes the general branch, where all rows share one
  // contact line.
  expect(adListRows('listCategory', NOWHERE, undefined).map(({ subtitle }) => subtitle)).toEqual(
    Array(3).fill('Ara · WhatsApp'),
  );
  const usual = ['Kaporta', 'Lastik', 'Mekanik', 'Boya'];
  // Taking out "klima" lets the sixth sample move up to fifth. On the next line "Klima" is no
  // trade key, so the placement's own trade stands in and none of the samples drops out.
  expect(labels(adHomeSamples(adMockTrade('homeCampaign', 'klima')))).toEqual([...usual, 'Oto Cam']);
  expect(labels(adHomeSamples(adMockTrade('homeFeatured', 'Klima')))).toEqual([...usual, 'Klima']);
});

test('an ad says where it will be seen', () => {
  // Gives the district text and then the category text for each place. Without a city, the
  // district text turns general although the district is known.
  const scopes = [KADIKOY, { ...KADIKOY, city: '' }].flatMap((place) => [
    adListScopeText('listDistrict', place),
    adListScopeText('listCategory', place),
  ]);
  expect(scopes).toEqual([
    'Kadıköy aramalarında ve İstanbul geneli aramalarında, her meslekte.',
    'İstanbul içinde mesleğinizin aramalarında; ilçe fark etmez.',
    'Kendi ilçenizin ve ilinizin geneli aramalarında, her meslekte.',
    'İlinizde mesleğinizin aramalarında; ilçe fark etmez.',
  ]);
  const body = adMockTrade('listCategory', undefined);
  expect(adSearchText('listCategory', { ...KADIKOY, city: '' }, body)).toBe('Kadıköy · Kaporta');
  expect(adSearchText('listDistrict', NOWHERE, body)).toBe('İlçe sayfası');
});

// Only a web address becomes a photo, after trimming. A storage path or another scheme leaves the
// photo out.
test.each([
  [' https://resim.example/kapak.jpg ', 'https://resim.example/kapak.jpg'],
  ['/storage/kapak.jpg', undefined],
  ['javascript:alert(1)', undefined],
])('the cover "%s" is drawn from %s', (cover, photo) => {
  expect(adMockImage('badge', cover, 'lastik').photo).toBe(photo);
});

// Takes the first character of at most two words, in Turkish capitals: "i" becomes "İ" and "ı"
// becomes "I". An emoji joined from several code points, or a flag, counts as one character. A
// blank name gives "RN".
test.each([
  ['ismail usta', 'İU'],
  ['ılık tamir evi', 'IT'],
  [' Oto ', 'O'],
  ['👨‍🔧 Kemal', '👨‍🔧K'],
  ['🇹🇷 Oto', '🇹🇷O'],
  ['  ', 'RN'],
])('"%s" stands on its plate as %s', (name, initials) => expect(plateInitials(name)).toBe(initials));
