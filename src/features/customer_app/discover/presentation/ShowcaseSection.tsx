/*
 * Prepares the showcase for a province: it mixes the paying workshops by a seed and passes them,
 * with the newest ones, to the grid. The section depends on the featured list alone. If the newest
 * are missing, their places become advert places.
 */
import { useMemo } from 'react';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { shuffled } from '~/core/utils/shuffled';
import { provinceParam } from '../../directory/directoryLinks';
import { featuredProvider, newestProvider } from '../../directory/directoryProviders';
import { SectionTitle } from '../../directory/presentation/SectionTitle';
import { stripSeedProvider } from '../../place/CustomerCityController';
import { hasMore } from '../hasMore';
import { ShowcaseGrid } from './ShowcaseGrid';

/** Workshops that have paid to be seen, in an order of their own each time that the app starts. */
export function ShowcaseSection({ city }: { city: string | undefined }) {
  const router = useRouter();
  const featured = useWatch(featuredProvider(city), ({ value }) => value);
  const newest = useWatch(newestProvider, ({ value }) => value);
  const seed = useWatch(stripSeedProvider);
  // The same seed gives the same order, so tiles don't jump between renders. When more have paid
  // than the grid has slots, the order also decides who is seen: of 20, the first 12 after mixing.
  const mixed = useMemo(() => shuffled(featured ?? [], seed), [featured, seed]);
  // An empty list goes on to the grid, which can still show newest workshops and free places. Only
  // a missing list hides the section.
  if (!featured) return null;
  return (
    <>
      <SectionTitle
        title="Öne çıkan işletmeler"
        subtitle={featured.length > 0 ? 'Sponsorlu · her açılışta farklı sıra' : 'Reklam alanı'}
        onAll={hasMore(featured) ? () => void router.push(`/m/vitrin?${provinceParam(city)}`) : undefined}
      />
      <ShowcaseGrid featured={mixed} newest={newest ?? []} />
    </>
  );
}
