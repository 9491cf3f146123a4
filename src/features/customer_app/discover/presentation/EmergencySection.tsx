/*
 * Shows the workshops that give emergency service at this moment, in a strip that links to the
 * full emergency page. The province's emergency list is combined with the current time and a
 * shared seed, and only the group that is serving now is used. With nobody serving, the heading
 * goes too.
 */
import { useMemo } from 'react';
import { useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { emergencyGroups } from '~/domain/entities/emergencyLists';
import { provinceParam } from '../../directory/directoryLinks';
import { directoryListProvider } from '../../directory/directoryProviders';
import { DirectoryStripCard } from '../../directory/presentation/DirectoryStripCard';
import { HorizontalStrip } from '../../directory/presentation/HorizontalStrip';
import { SectionTitle } from '../../directory/presentation/SectionTitle';
import { stripSeedProvider } from '../../place/CustomerCityController';

const SHOWN = 10;

/** Who comes now when a car has broken down. */
export function EmergencySection({ city }: { city: string | undefined }) {
  const router = useRouter();
  // The query has to match the one that DiscoverScreen waits for and refreshes.
  const listed = useWatch(directoryListProvider({ il: city, emergency: true }), ({ value }) => value?.full);
  const seed = useWatch(stripSeedProvider);
  // The time is an input to the grouping, so a workshop can enter or leave the strip without a new
  // list from the server.
  const now = useNow();
  // The empty fallback is made inside the memo on purpose. Made outside, it would be a new array
  // at each render and the grouping would run every time while no list is there.
  const serving = useMemo(() => emergencyGroups(listed ?? [], now, seed).serving, [listed, now, seed]);
  if (serving.length === 0) return null;
  return (
    <>
      <SectionTitle
        title="Şu an acil hizmet verenler"
        onAll={() => void router.push(`/m/acil?${provinceParam(city)}`)}
      />
      <HorizontalStrip width={224}>
        {serving.slice(0, SHOWN).map((business) => (
          <DirectoryStripCard key={business.slug} business={business} sponsored={business.emergencySponsored} />
        ))}
      </HorizontalStrip>
    </>
  );
}
