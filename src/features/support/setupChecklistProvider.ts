import { family, futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { supportRepositoryProvider } from '~/data/providers/supportRepositoryProvider';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { SetupChecklistHidden } from './SetupChecklistHidden';

/** Loads anew for another workshop, but not each time that the record of this one is replaced. */
export const setupChecklistProvider = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    ref.watch(currentBusinessProvider, (business) => business?.id);
    return ref.watch(supportRepositoryProvider).setupChecklist();
  },
  { name: 'setupChecklist' },
);

/** By workshop. */
export const setupHiddenProvider = family((businessId: string) =>
  futureProvider(() => SetupChecklistHidden.isHidden(businessId), { name: 'setupHidden' }),
);
