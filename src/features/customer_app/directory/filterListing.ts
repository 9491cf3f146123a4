import { DirectoryBusiness, type DirectoryListResult } from '~/domain/entities/DirectoryBusiness';
import { emergencyVisibleNow } from '~/domain/entities/emergencyLists';

/** What is chosen of a list that is there already. */
export interface ListFilters {
  readonly openNow: boolean;
  readonly emergency: boolean;
}

/** A workshop that does not say when it is open does not count as open. */
export function filterListing(
  { full, basic }: DirectoryListResult,
  { openNow, emergency }: ListFilters,
  now: Temporal.Instant,
): DirectoryListResult {
  const isWanted = (business: DirectoryBusiness) =>
    (!openNow || DirectoryBusiness.openStatus(business, now)?.open === true) &&
    (!emergency || emergencyVisibleNow(business, now));
  return { full: full.filter(isWanted), basic: basic.filter(isWanted) };
}
