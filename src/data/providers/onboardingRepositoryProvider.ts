/*
 * Provides the onboarding repository as the domain interface, with the API class known only to the
 * factory.
 */
import { provider } from '~/core/container';
import { ApiOnboardingRepository } from '~/data/api/ApiOnboardingRepository';
import type { OnboardingRepository } from '~/domain/repositories/OnboardingRepository';

export const onboardingRepositoryProvider = provider((): OnboardingRepository => new ApiOnboardingRepository(), {
  name: 'onboardingRepository',
});
