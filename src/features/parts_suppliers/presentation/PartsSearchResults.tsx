import { Card } from '~/ui/Card';
import { partsSearchProvider } from '../supplierProviders';
import { PartGroupCard } from './PartGroupCard';
import { SupplierSection } from './SupplierSection';

export function PartsSearchResults({ query, canOrder }: { query: string; canOrder: boolean }) {
  return (
    <SupplierSection source={partsSearchProvider(query)}>
      {(groups) =>
        groups.length === 0 ? (
          <Card padding={16} dataKey="parts-search-empty">
            Bu aramaya uyan parça bulunamadı.
          </Card>
        ) : (
          groups.map((group) => <PartGroupCard key={group.partNumberNormalized} group={group} canOrder={canOrder} />)
        )
      }
    </SupplierSection>
  );
}
