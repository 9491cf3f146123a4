/*
 * Makes the provider that gets the workshop's "Genel Servis" verification from the business
 * repository.
 */
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { ownData } from '~/features/providers/serverData';

export const genelServisVerificationProvider = ownData(
  'genelServisVerification',
  businessRepositoryProvider,
  (business) => business.getGenelServisVerification(),
);
