import { futureProvider } from '~/core/container';
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

/** The link with which anybody can review the workshop. No other write changes it. */
export const reviewOpenLinkProvider = futureProvider(
  async (ref) => {
    const businessId = ref.watch(currentBusinessProvider, (business) => business?.id);
    return businessId ? ref.watch(reviewRepositoryProvider).fetchOpenLink() : undefined;
  },
  { name: 'reviewOpenLink' },
);
