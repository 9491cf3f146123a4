import type { OnboardingSnapshot } from '~/domain/entities/OnboardingSnapshot';
import type { OnboardingTourRecord } from '~/domain/entities/OnboardingTourRecord';

/** What the server keeps of the signed-in member's guided tours. Fails with an `OnboardingSyncException`. */
export interface OnboardingRepository {
  fetch(): Promise<OnboardingSnapshot>;
  save(tour: Omit<OnboardingTourRecord, 'at'>): Promise<void>;
  resetAll(): Promise<void>;
}
