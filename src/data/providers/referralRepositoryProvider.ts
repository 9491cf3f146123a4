/*
 * Provides the referral repository under a name, with the API class returned as the domain
 * interface.
 */
import { provider } from '~/core/container';
import { ApiReferralRepository } from '~/data/api/ApiReferralRepository';
import type { ReferralRepository } from '~/domain/repositories/ReferralRepository';

export const referralRepositoryProvider = provider((): ReferralRepository => new ApiReferralRepository(), {
  name: 'referralRepository',
});
