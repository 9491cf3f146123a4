/*
 * Provides the workshop's own preview card, read through the marketplace repository's
 * `getPreviewCard`.
 */
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { ownData } from '~/features/providers/serverData';

export const showcasePreviewProvider = ownData('showcasePreview', marketplaceRepositoryProvider, (marketplace) =>
  marketplace.getPreviewCard(),
);
