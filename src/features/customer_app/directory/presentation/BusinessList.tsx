import type { ReactNode } from 'react';
import type { DirectoryBusiness, LatLng } from '~/domain/entities/DirectoryBusiness';
import { VirtualList } from '~/ui/VirtualList';
import { type DirectoryRow, distanceFrom } from '../directorySections';
import { DirectoryEntry } from './DirectoryEntry';
import { SectionTitle } from './SectionTitle';

interface BusinessListProps {
  rows: readonly DirectoryRow[];
  /** What they are filtered by. */
  wanted?: unknown;
  /** Where the vehicle owner is: each workshop then says how far it is. */
  at?: LatLng;
  /** In place of the usual card. */
  children?: (business: DirectoryBusiness) => ReactNode;
}

/** Workshops below each other, however many there are. */
export function BusinessList({ rows, wanted, at, children }: BusinessListProps) {
  const draw = (business: DirectoryBusiness) => {
    if (children) return children(business);
    return <DirectoryEntry business={business} distance={distanceFrom(at, business)} />;
  };
  return (
    <VirtualList
      items={rows}
      keyOf={({ business }) => business.slug}
      itemHeight={152}
      wanted={wanted}
      label="Dükkânlar"
    >
      {({ business, heading }) => (
        <>
          {heading && <SectionTitle {...heading} />}
          {draw(business)}
        </>
      )}
    </VirtualList>
  );
}
