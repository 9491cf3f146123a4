import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

/** How busy the workshop says it is today. */
export const availabilityProvider = workshopData(
  'availability',
  trackingRepositoryProvider,
  (tracking) => tracking.getAvailability(),
  undefined,
);
