/*
 * Ties each question to the public directory to a provider that screens can read or refresh. Every
 * one goes through `openData` with a name and the repository provider; questions that depend on a
 * province, a slug or a query are families with one entry per key. `directoryData` covers the
 * plain keyed case and is also used by the search.
 */
import { family } from '~/core/container';
import { directoryRepositoryProvider } from '~/data/providers/directoryRepositoryProvider';
import type { DirectoryListResult, DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryRepository } from '~/domain/repositories/DirectoryRepository';
import { openData } from '~/features/providers/serverData';

/** What the public directory says under a key, such as a province; asked again once nobody looks any more. */
export const directoryData = <Key, T>(name: string, load: (directory: DirectoryRepository, key: Key) => Promise<T>) =>
  family((key: Key) => openData(name, directoryRepositoryProvider, (directory) => load(directory, key)));

type City = string | undefined;

/**
 * Written out instead of using `directoryData`, because `list` also takes `begin`, which that
 * helper does not pass on.
 */
export const directoryListProvider = family((query: DirectoryQuery) =>
  openData<DirectoryRepository, DirectoryListResult>('directoryList', directoryRepositoryProvider, (directory, begin) =>
    directory.list(query, begin),
  ),
);
export const directoryDetailProvider = directoryData('directoryDetail', (directory, slug: string) =>
  directory.detail(slug),
);
export const featuredProvider = directoryData('featured', (directory, city: City) => directory.featured(city));
export const campaignsProvider = directoryData('campaigns', (directory, city: City) => directory.campaigns(city));
export const industrialSitesProvider = directoryData('industrialSites', (directory, city: City) =>
  directory.industrialSites(city),
);
export const industrialSitePageProvider = directoryData('industrialSite', (directory, slug: string) =>
  directory.industrialSite(slug),
);
/**
 * This and the next one depend on no key, so they are single providers and not families.
 */
export const newestProvider = openData('newest', directoryRepositoryProvider, (directory) => directory.newest());
export const recentReviewsProvider = openData('recentReviews', directoryRepositoryProvider, (directory) =>
  directory.recentReviews(),
);
