import { futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { DashboardDigest } from '~/domain/entities/DashboardDigest';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';

/** Never fails: a day without a summary has nothing to show. */
export const dashboardDigestProvider = futureProvider(
  async (ref) => {
    ref.watch(dataVersionProvider);
    const isSignedIn = ref.watch(currentUserProvider) && ref.watch(currentBusinessProvider);
    if (!isSignedIn) return DashboardDigest.empty;
    return ref
      .watch(closuresRepositoryProvider)
      .digest()
      .catch(() => DashboardDigest.empty);
  },
  { name: 'dashboardDigest' },
);
