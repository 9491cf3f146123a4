import { useContainer } from '~/core/container';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { Parts } from '~/ui/Parts';
import { partsSearchProvider } from '../supplierProviders';
import { PartGroupCard } from './PartGroupCard';

export function PartsSearchResults({ query, canOrder }: { query: string; canOrder: boolean }) {
  const container = useContainer();
  const source = partsSearchProvider(query);
  return (
    <Loaded compact source={source} onRetry={() => container.invalidate(source)}>
      {(groups) =>
        groups.length === 0 ? (
          <Card padding={16} dataKey="parts-search-empty">
            Bu aramaya uyan parça bulunamadı.
          </Card>
        ) : (
          // At once: the suppliers stand below.
          <Parts>
            {groups.map((group) => (
              <PartGroupCard key={group.partNumberNormalized} group={group} canOrder={canOrder} />
            ))}
          </Parts>
        )
      }
    </Loaded>
  );
}
