/*
 * Runs the search provider against a fake network in a fresh session for each `answer`, so nothing
 * found in one case carries over to the next. The cases fix the order of results, the removal of
 * duplicates and when a failure may surface.
 */
import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { directorySearchProvider } from './directorySearchProvider';

const shop = (slug: string, name: string) => ({ slug, name });

/** What the two questions of a search are answered with; none for a server in trouble. */
function answer(listed?: object[], served?: object[]) {
  const { container, network, world } = startSession();
  network.intercept = ({ url }) => {
    // Only the service search has this path; whatever else is asked gets the list, and the two
    // wrap their data differently.
    const isSearch = url.includes('/search/services');
    const found = isSearch ? served : listed;
    if (!found) return Response.json({}, { status: 500 });
    return Response.json({ data: isSearch ? { businesses: found } : found });
  };
  const search = async (q: string, city?: string) =>
    (await container.read(directorySearchProvider({ q, city }).future)).map(({ slug }) => slug);
  return { search, world };
}

test('names first, however they are written, then services, each workshop once', async () => {
  const { search } = answer(
    [shop('a', 'Işık Oto'), shop('b', 'Deniz'), shop('c', 'IŞIKLAR')],
    [shop('d', 'Far'), shop('c', 'IŞIKLAR')],
  );
  expect(await search('ışık', 'İzmir')).toEqual(['a', 'c', 'd']);
});

test('one of the two may fail unnoticed, as long as the other finds something', async () => {
  expect(await answer([shop('a', 'Akü')], undefined).search('akü')).toEqual(['a']);
  expect(await answer(undefined, [shop('a', 'Akü')]).search('akü')).toEqual(['a']);
  // The list arrives but "Boya" does not match, so the failed service search is no longer hidden.
  await expect(answer([shop('a', 'Boya')], undefined).search('akü')).rejects.toThrow();
  await expect(answer(undefined, undefined).search('akü')).rejects.toThrow();
});

test('a single letter finds nothing and is no error', async () => {
  // Both questions would get a 500 here, so an empty result shows that neither counted as failed.
  expect(await answer(undefined, undefined).search(' a ')).toEqual([]);
});
