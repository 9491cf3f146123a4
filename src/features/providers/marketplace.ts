/*
 * Loads the workshop's marketplace profile and its appointment requests.
 */
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { workshopData } from './serverData';

/**
 * Without a workshop the profile is undefined, while the requests below are an empty list.
 */
export const marketplaceProfileProvider = workshopData(
  'marketplaceProfile',
  marketplaceRepositoryProvider,
  (marketplace) => marketplace.getProfile(),
  undefined,
);

export const appointmentRequestsProvider = workshopData(
  'appointmentRequests',
  marketplaceRepositoryProvider,
  (marketplace) => marketplace.getAppointmentRequests(),
  [],
);
