import { futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { intakeDraftStoreProvider } from './IntakeDraftStore';

/** The intake that the signed-in member has begun and not yet sent. */
export const pendingIntakeDraftProvider = futureProvider(
  async (ref) => {
    ref.watch(dataVersionProvider);
    const businessId = ref.watch(currentBusinessProvider, (business) => business?.id);
    const userId = ref.watch(currentUserProvider, (user) => user?.id);
    return businessId && userId ? ref.read(intakeDraftStoreProvider).load(businessId, userId) : undefined;
  },
  { name: 'pendingIntakeDraft' },
);
