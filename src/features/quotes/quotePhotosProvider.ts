import { provider } from '~/core/container';
import { LoadedFiles } from '~/core/data/LoadedFiles';
import { currentBusinessProvider, memberProvider } from '~/features/auth/authControllerProvider';

/** Customers' photos that were looked at last. They go with the member. */
export const quotePhotosProvider = provider(
  (ref) => {
    ref.watch(memberProvider);
    ref.watch(currentBusinessProvider, (business) => business?.id);
    return new LoadedFiles(32);
  },
  { name: 'quotePhotos' },
);
