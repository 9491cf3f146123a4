import { family, stateProvider } from '~/core/container';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

/** How busy the workshop says it is today. */
export const availabilityProvider = workshopData(
  'availability',
  trackingRepositoryProvider,
  (tracking) => tracking.getAvailability(),
  undefined,
);

/** What this phone has last made of it, by workshop: as long as the server does not tell, nobody knows more. */
export const chosenAvailabilityProvider = family((_businessId: string) =>
  stateProvider<string | undefined>(() => undefined, { name: 'chosenAvailability', autoDispose: false }),
);
