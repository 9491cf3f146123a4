import { family, futureProvider } from '~/core/container';
import { directoryRepositoryProvider } from '~/data/providers/directoryRepositoryProvider';
import type { DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryRepository } from '~/domain/repositories/DirectoryRepository';

/** What the public directory says under a key, such as a province; asked again once nobody looks any more. */
const directoryData = <Key, T>(name: string, load: (directory: DirectoryRepository, key: Key) => Promise<T>) =>
  family((key: Key) => futureProvider((ref) => load(ref.watch(directoryRepositoryProvider), key), { name }));

type City = string | undefined;

export const directoryListProvider = directoryData('directoryList', (directory, query: DirectoryQuery) =>
  directory.list(query),
);
export const directoryDetailProvider = directoryData('directoryDetail', (directory, slug: string) =>
  directory.detail(slug),
);
export const featuredProvider = directoryData('featured', (directory, city: City) => directory.featured(city));
export const campaignsProvider = directoryData('campaigns', (directory, city: City) => directory.campaigns(city));
export const industrialSitesProvider = directoryData('industrialSites', (directory, city: City) =>
  directory.industrialSites(city),
);
export const industrialSiteProvider = directoryData('industrialSite', (directory, slug: string) =>
  directory.industrialSite(slug),
);
export const newestProvider = futureProvider((ref) => ref.watch(directoryRepositoryProvider).newest(), {
  name: 'newest',
});
export const recentReviewsProvider = futureProvider((ref) => ref.watch(directoryRepositoryProvider).recentReviews(), {
  name: 'recentReviews',
});
