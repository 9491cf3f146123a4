import { type FutureProvider, futureProvider } from '~/core/container';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { IndustrialSiteOption } from '~/domain/entities/IndustrialSite';
import type { PriceBenchmarkKey } from '~/domain/entities/PriceBenchmarkKey';
import type { TrustBadgesCard } from '~/domain/entities/TrustBadgesCard';
import type { MarketplaceRepository, ShowcasePublishState } from '~/domain/repositories/MarketplaceRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { noneIfRefused, workshopData } from '~/features/providers/serverData';

export const marketplacePublishStateProvider = workshopData(
  'marketplacePublishState',
  marketplaceRepositoryProvider,
  (marketplace): Promise<ShowcasePublishState | undefined> => marketplace.getPublishState(),
  undefined,
);

export const marketplaceAnalyticsProvider = workshopData(
  'marketplaceAnalytics',
  marketplaceRepositoryProvider,
  (marketplace) => noneIfRefused(marketplace.getAnalytics()),
  undefined,
);

export const trustBadgesCardProvider = workshopData(
  'trustBadgesCard',
  marketplaceRepositoryProvider,
  (marketplace): Promise<TrustBadgesCard | undefined> => marketplace.getTrustBadges(),
  undefined,
);

/** None for a workshop that lies in no site. */
export const industrialSiteProvider = workshopData(
  'industrialSite',
  marketplaceRepositoryProvider,
  (marketplace) => marketplace.getIndustrialSite(),
  undefined,
);

/** Lists that no write of the workshop changes. */
function fixedList<T>(
  name: string,
  load: (marketplace: MarketplaceRepository) => Promise<T>,
  none: T,
): FutureProvider<T> {
  return futureProvider(
    (ref) => {
      const businessId = ref.watch(currentBusinessProvider, (business) => business?.id);
      return businessId ? load(ref.watch(marketplaceRepositoryProvider)).catch(() => none) : none;
    },
    { name },
  );
}

/** The services whose prices are compared across the region; none when the list can't be had. */
export const priceKeysProvider = fixedList<readonly PriceBenchmarkKey[] | undefined>(
  'priceKeys',
  (marketplace) => marketplace.getPriceKeys(),
  undefined,
);

export const industrialSiteOptionsProvider = fixedList<readonly IndustrialSiteOption[]>(
  'industrialSiteOptions',
  (marketplace) => marketplace.getIndustrialSiteOptions(),
  [],
);
