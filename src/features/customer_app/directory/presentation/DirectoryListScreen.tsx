/*
 * Lets a customer narrow a directory list in two ways. The filter bar changes the query, and with
 * it the provider that is loaded; the two chips change filters that are applied to the listing
 * already at hand. Both states live in the screen, above the part that gives way to a spinner
 * while loading, so the chips keep their setting when another query is fetched. From there the
 * listing passes through the filters and is grouped into rows, or ends in one of two empty states.
 */
import close from 'icon:close';
import filterOff from 'icon:filter_alt_off';
import storefront from 'icon:storefront';
import { useDeferredValue, useMemo, useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { DirectoryListResult, type DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Chip } from '~/ui/Chip';
import { Scaffold } from '~/ui/Scaffold';
import { customerPositionProvider } from '../../place/CustomerCityController';
import { directoryListProvider } from '../directoryProviders';
import { directorySections } from '../directorySections';
import { listTitle } from '../directoryTexts';
import { filterListing, type ListFilters } from '../filterListing';
import { BusinessList } from './BusinessList';
import { DirectoryFilterBar } from './DirectoryFilterBar';
import classes from './DirectoryListScreen.module.css';
import { DirectoryProgress, FromDirectory } from './FromDirectory';

interface DirectoryListScreenProps {
  query: DirectoryQuery;
  openNow: boolean;
  /** The nearest first. */
  nearMe: boolean;
}

/** The workshops of a place and a trade. It begins with what the address says. */
export function DirectoryListScreen({ query: first, openNow, nearMe }: DirectoryListScreenProps) {
  const container = useContainer();
  // The props give both states their first value at mount. Later changes come from the filter bar
  // and the chips and are not written back to the address here.
  const [query, setQuery] = useState(first);
  const [filters, setFilters] = useState<ListFilters>({ openNow, emergency: false });
  // Worked out anew on each render, so the list and the refresh gesture follow the same query as
  // soon as it changes.
  const source = directoryListProvider(query);
  return (
    <Scaffold title={listTitle(query, nearMe)} contentWidth={640}>
      <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
        <DirectoryFilterBar query={query} onChanged={setQuery} withPlace={!nearMe} />
      </PlateRefreshIndicator>
      <FromDirectory source={source} failure="Dükkânlar yüklenemedi">
        {(listing, isWhole) => (
          <Listing listing={listing} isWhole={isWhole} filters={filters} onFiltered={setFilters} nearMe={nearMe} />
        )}
      </FromDirectory>
    </Scaffold>
  );
}

interface ListingProps {
  listing: DirectoryListResult;
  isWhole: boolean;
  filters: ListFilters;
  onFiltered: (filters: ListFilters) => void;
  nearMe: boolean;
}

/**
 * Keeps the chips in view whatever comes below them, so a filter can be taken off again even when
 * it leaves nothing. A listing that is empty before filtering gets its own message, and not until
 * it is whole, since a first piece without entries proves nothing.
 */
function Listing({ listing, isWhole, filters, onFiltered, nearMe }: ListingProps) {
  const { openNow, emergency } = filters;
  return (
    <>
      <div className={classes.filters}>
        <Chip label="Şu an açık" selected={openNow} onTap={() => onFiltered({ ...filters, openNow: !openNow })} />
        <Chip
          label="Acil hizmet"
          selected={emergency}
          onTap={() => onFiltered({ ...filters, emergency: !emergency })}
        />
      </div>
      {isWhole && DirectoryListResult.isEmpty(listing) ? (
        <EmptyState
          icon={storefront}
          title="Bu süzgeçte dükkân yok"
          subtitle="Başka bir meslek ya da il seçebilirsin."
        />
      ) : (
        <Filtered
          listing={listing}
          isWhole={isWhole}
          filters={filters}
          nearMe={nearMe}
          onAll={() => onFiltered({ openNow: false, emergency: false })}
        />
      )}
    </>
  );
}

interface FilteredProps {
  listing: DirectoryListResult;
  isWhole: boolean;
  filters: ListFilters;
  nearMe: boolean;
  onAll: () => void;
}

function Filtered({ listing, isWhole, filters, nearMe, onAll }: FilteredProps) {
  const at = useWatch(customerPositionProvider);
  // The chip answers at once; a long list may take a moment.
  const wanted = useDeferredValue(filters);
  // The current time is an input of the filter and of the memo below, so the rows are worked out
  // again when it moves on, without a new load.
  const now = useNow();
  const rows = useMemo(
    () => directorySections(filterListing(listing, wanted, now), { at, byDistance: nearMe }),
    [listing, wanted, now, at, nearMe],
  );
  // The nearest may be among those that are still to come.
  if (!isWhole && (at || rows.length === 0)) return <DirectoryProgress />;
  // Reached with a whole listing, or with a partial one if there are rows and no position. Four
  // rows of an unfinished list are drawn at once without a position, but wait behind the spinner
  // with one.
  if (rows.length > 0) return <BusinessList rows={rows} wanted={wanted} at={at} />;
  // The listing had entries, yet no rows came of it. The title goes by the deferred filters, the
  // same ones that made these rows, and with both chips on the emergency text wins. The action
  // clears both chips.
  return (
    <EmptyState
      icon={filterOff}
      title={wanted.emergency ? 'Şu an acil hizmet veren dükkân yok' : 'Şu an açık dükkân yok'}
      subtitle="Saatini yazmamış dükkânlar açık sayılmaz. Süzgeci kaldırıp hepsini görebilirsin."
      actionLabel="Süzgeci kaldır"
      actionIcon={close}
      onAction={onAll}
    />
  );
}
