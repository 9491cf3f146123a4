/*
 * Supplies the dashboard digest for a signed-in user with a current business, and an empty one
 * otherwise.
 */
import { futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { DashboardDigest } from '~/domain/entities/DashboardDigest';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';

export const dashboardDigestProvider = futureProvider(
  (ref) => {
    // Watched for its effect alone: a new data version runs the provider again and fetches a fresh
    // digest.
    ref.watch(dataVersionProvider);
    const isSignedIn = ref.watch(currentUserProvider) && ref.watch(currentBusinessProvider);
    return isSignedIn ? ref.watch(closuresRepositoryProvider).digest() : DashboardDigest.empty;
  },
  { name: 'dashboardDigest' },
);
