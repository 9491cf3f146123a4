/*
 * Lists emergency services in two groups, those serving at this moment and the rest. The query
 * held by the screen picks the provider; the loaded businesses are then grouped by the current
 * time and a shared seed. Because the grouping can move an entry from the end of the list to its
 * top, nothing is drawn before the list is whole. If no rows come of it, the page offers the shops
 * that are open now instead.
 */
import bolt from 'icon:bolt';
import schedule from 'icon:schedule';
import { useMemo, useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DirectoryBusiness, DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import { emergencyGroups, emergencyOtherHeading } from '~/domain/entities/emergencyLists';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { stripSeedProvider } from '../../place/CustomerCityController';
import { provinceParam } from '../directoryLinks';
import { directoryListProvider } from '../directoryProviders';
import { groupOf } from '../directorySections';
import { BusinessList } from './BusinessList';
import { DirectoryBusinessCard } from './DirectoryBusinessCard';
import { DirectoryFilterBar } from './DirectoryFilterBar';
import { DirectoryProgress, FromDirectory } from './FromDirectory';

/** Who comes when a car has broken down: those who do so now, then the others. */
export function EmergencyScreen({ city }: { city?: string }) {
  const container = useContainer();
  // The city is just the starting value, and the filter bar may replace the whole query. The
  // emergency flag set here is what asks for emergency services rather than the general list.
  const [query, setQuery] = useState<DirectoryQuery>({ il: city, emergency: true });
  const source = directoryListProvider(query);
  return (
    <Scaffold title={query.il ? `${query.il} · Acil servis` : 'Acil servis'} contentWidth={640}>
      <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
        <DirectoryFilterBar query={query} onChanged={setQuery} />
      </PlateRefreshIndicator>
      <FromDirectory source={source} failure="Acil servisler yüklenemedi">
        {({ full }, isWhole) =>
          // Who comes now stands first, wherever the server has them.
          isWhole ? <EmergencyServices businesses={full} query={query} /> : <DirectoryProgress />
        }
      </FromDirectory>
    </Scaffold>
  );
}

interface EmergencyServicesProps {
  businesses: readonly DirectoryBusiness[];
  query: DirectoryQuery;
}

/**
 * Receives the complete list, never a piece of it, so its empty state can be taken as final.
 */
function EmergencyServices({ businesses, query }: EmergencyServicesProps) {
  const seed = useWatch(stripSeedProvider);
  const now = useNow();
  // Time and seed are dependencies next to the businesses: a service whose hours begin changes
  // groups when the time moves on, without another request. The second heading depends on the time
  // as well, so it is made in the same step.
  const { serving, rows } = useMemo(() => {
    const { serving, others } = emergencyGroups(businesses, now, seed);
    const heading = { title: emergencyOtherHeading(others, now) };
    return {
      serving,
      rows: [...groupOf(serving, { title: 'Şu an acil hizmet verenler' }), ...groupOf(others, heading)],
    };
  }, [businesses, now, seed]);
  // Relies on an empty group adding no rows, not even its heading. If nobody serves now but others
  // exist, the page goes on and a line of text above the list says so.
  if (rows.length === 0) return <NoEmergencyService query={query} />;
  return (
    <>
      {serving.length === 0 && <Text color={rvTokens.textSecondary}>Şu an acil hizmet veren dükkân yok.</Text>}
      <BusinessList rows={rows}>
        {(business) => <DirectoryBusinessCard business={business} sponsored={business.emergencySponsored} emergency />}
      </BusinessList>
    </>
  );
}

/**
 * Blames the filter if a province or a trade is set, and the directory as a whole otherwise. The
 * way out takes the province along but drops the trade.
 */
function NoEmergencyService({ query: { il, kategori } }: { query: DirectoryQuery }) {
  const router = useRouter();
  return (
    <EmptyState
      icon={bolt}
      title={il || kategori ? 'Bu süzgeçte acil hizmet veren dükkân yok' : 'Rehberde acil hizmet veren dükkân yok'}
      subtitle="Şu an açık olan dükkânlara bakabilirsin."
      actionLabel="Şu an açık dükkânlar"
      actionIcon={schedule}
      onAction={() => void router.push(`/m/liste?acik=1&${provinceParam(il)}`)}
    />
  );
}
