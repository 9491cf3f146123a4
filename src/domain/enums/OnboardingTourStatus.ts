/** How a guided tour ended. */
export type OnboardingTourStatus = 'completed' | 'skipped';

export const OnboardingTourStatus = {
  fromWire: (value: unknown): OnboardingTourStatus => (value === 'skipped' ? 'skipped' : 'completed'),
};
