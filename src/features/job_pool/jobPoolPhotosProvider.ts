import { provider } from '~/core/container';
import { LoadedFiles } from '~/core/data/LoadedFiles';
import { memberProvider } from '~/features/auth/authControllerProvider';

/** Photos of leads that were looked at last, by their address. They go with the member. */
export const jobPoolPhotosProvider = provider(
  (ref) => {
    ref.watch(memberProvider);
    return new LoadedFiles(33);
  },
  { name: 'jobPoolPhotos' },
);
