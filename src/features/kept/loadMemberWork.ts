import type { Provider } from '~/core/container';
import type { Unfinished } from '~/data/WorkInFlight';

/** All that goes on without its page. It is read once a member's first page has come, and asked when he signs out. */
export const loadMemberWork = (): Promise<readonly (Provider<unknown> & { controller: Provider<Unfinished> })[]> =>
  Promise.all([
    import('~/features/quick_intake/intakesProvider').then(({ intakesProvider }) => intakesProvider),
    import('~/features/intake_mode/guidedIntakesProvider').then(({ guidedIntakesProvider }) => guidedIntakesProvider),
    import('~/features/photos/photoUploadsProvider').then(({ photoUploadsProvider }) => photoUploadsProvider),
    import('~/features/rewards/giftRequestsProvider').then(({ giftRequestsProvider }) => giftRequestsProvider),
  ]);
