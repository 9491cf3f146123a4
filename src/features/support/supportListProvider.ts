import { futureProvider } from '~/core/container';
import { supportRepositoryProvider } from '~/data/providers/supportRepositoryProvider';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

/** Loads anew for another workshop, but not with every change of data: nothing in the workshop changes it. */
export const supportListProvider = futureProvider(
  (ref) => {
    ref.watch(currentBusinessProvider, (business) => business?.id);
    return ref.watch(supportRepositoryProvider).list();
  },
  { name: 'supportList' },
);
