/*
 * Checks the public directory: what its requests reveal, how replies become lists and pages, and
 * what happens when a reply is missing, moved or not JSON. Some tests use the world's own data,
 * others replace the network's answers through network.intercept. The last two need no session, as
 * they call pure functions for province names and distances.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { DirectoryBusiness, sortByDistance } from '~/domain/entities/DirectoryBusiness';
import { startSession } from '~/testing/session';
import { ApiDirectoryRepository, matchProvince } from './ApiDirectoryRepository';

const directory = new ApiDirectoryRepository();

test('a list, a search and a page, without a word of who asks', async () => {
  const { world } = startSession({ as: 'owner' });
  const { full, basic } = await directory.list({ il: 'Bursa', emergency: true });
  expect(full.length).toBeGreaterThan(0);
  expect([...full, ...basic].every(({ city, emergencyService }) => city === 'Bursa' && emergencyService)).toBe(true);
  expect(await directory.search(' a ')).toEqual([]);
  // The search before this one trims to a single letter, which is too short, so the list is still
  // the one request made.
  expect(world.requests).toHaveLength(1);
  expect((await directory.search('lastik', 'Ankara')).length).toBeGreaterThan(0);
  expect(await directory.detail(full[0]!.slug)).toMatchObject({ business: { slug: full[0]!.slug }, hasPhone: true });
  expect((await directory.reviews('aydin-oto-servis', 2)).currentPage).toBe(2);
  expect(await directory.detail('yok')).toBeUndefined();
  // The session belongs to an owner, yet no directory request may carry an authorization header.
  expect(world.requests.some(({ headers }) => 'authorization' in headers)).toBe(false);
});

test('a page that has moved is followed once', async () => {
  const { network } = startSession();
  // The address eski leads to yeni, which has data. From a the first move ends at eski, which is
  // itself just a move, so a gives undefined.
  const replies: Record<string, object> = {
    eski: { moved_to: 'yeni' },
    yeni: { data: { slug: 'yeni', name: 'Yeni' } },
    a: { moved_to: 'eski' },
  };
  network.intercept = ({ url }) => Response.json(replies[url.split('/').at(-1)!]);
  expect((await directory.detail('eski'))?.business.slug).toBe('yeni');
  expect(await directory.detail('a')).toBeUndefined();
});

test('what ended is not offered; a visit that could not be told is nobody’s concern', async () => {
  const { network } = startSession();
  // The clock stands at 10:00:00. Campaign 1 ends at that very instant and is gone, campaign 2 has
  // one second left, and campaign 3 has no end.
  onTestFinished(AppClock.replace(() => Temporal.Instant.from('2025-03-14T10:00:00Z')));
  const campaign = (title: string, ends_at?: string) => ({
    business: { slug: 'a', name: 'A' },
    campaign: { title, text: 'x', ends_at },
  });
  const sent = [campaign('1', '2025-03-14T10:00:00Z'), campaign('2', '2025-03-14T10:00:01Z'), campaign('3')];
  network.intercept = () => Response.json({ data: sent });
  expect((await directory.campaigns()).map(({ title }) => title)).toEqual(['2', '3']);
  network.down = true;
  // With the network down this must resolve, while the read after it must reject.
  await directory.recordEvent('a', 'viewed');
  await expect(directory.campaigns()).rejects.toThrow('bağlantını kontrol edip tekrar dene');
});

// An empty body or a Wi-Fi login page comes with a success status. It has to be an error, since an
// empty list would claim that there are no workshops.
test.each(['', '<!doctype html><title>Otel Wi-Fi</title>'])(
  '%j does not say that there is no workshop',
  async (page) => {
    const { network } = startSession();
    network.intercept = () => new Response(page);
    await expect(directory.list({ emergency: true })).rejects.toThrow('Lütfen tekrar dene');
  },
);

test('a province by any of its spellings', () => {
  expect(['İSTANBUL', 'istanbul ili', 'Istanbul', 'Ankara Province', 'ığdır', 3].map(matchProvince)).toEqual([
    'İstanbul',
    'İstanbul',
    undefined,
    'Ankara',
    'Iğdır',
    undefined,
  ]);
});

test('how far it is, the nearest first', () => {
  const from = { lat: 41, lng: 29 };
  // One degree of latitude is about 111.195 km. With the longitude unchanged, the offset makes the
  // business lie the given number of kilometres away.
  const near = (slug: string, km?: number, more = {}) =>
    DirectoryBusiness.fromJson({
      slug,
      name: slug,
      ...(km !== undefined && { lat: 41 + km / 111.195, lng: 29 }),
      ...more,
    })!;
  const all = [near('yok'), near('b', 2.43, { location_approx: true }), near('yok2'), near('a', 0.85)];
  // Businesses without a position come last and keep their order among themselves.
  expect(sortByDistance(all, from).map(({ slug }) => slug)).toEqual(['a', 'b', 'yok', 'yok2']);
  // Below a kilometre the label is in metres. 2.43 km is cut to one decimal, and the approximate
  // position adds the tilde.
  expect([
    DirectoryBusiness.distanceLabel(all[3]!, from),
    DirectoryBusiness.distanceLabel(all[1]!, from),
    DirectoryBusiness.distanceLabel(near('c', 0), from),
  ]).toEqual(['850 m', '~2,4 km', '0 m']);
});
