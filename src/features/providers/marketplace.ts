import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { ShowcasePublishState } from '~/domain/repositories/MarketplaceRepository';
import { noneIfRefused, ownData, workshopData } from './serverData';

export const marketplaceProfileProvider = workshopData(
  'marketplaceProfile',
  marketplaceRepositoryProvider,
  (marketplace) => marketplace.getProfile(),
  undefined,
);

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

export const showcasePreviewProvider = ownData('showcasePreview', marketplaceRepositoryProvider, (marketplace) =>
  marketplace.getPreviewCard(),
);

export const appointmentRequestsProvider = workshopData(
  'appointmentRequests',
  marketplaceRepositoryProvider,
  (marketplace) => marketplace.getAppointmentRequests(),
  [],
);
