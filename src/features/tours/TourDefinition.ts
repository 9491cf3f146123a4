import { UserAccess } from '~/domain/entities/UserAccess';
import type { TourKey } from '~/shared/tours/TourKeys';

type Condition = (access: UserAccess) => boolean;

/** Explains one control. */
export interface TourStep {
  readonly target: TourKey;
  readonly title: string;
  readonly body: string;
  /** Whom it concerns; everybody when absent. */
  readonly when?: Condition;
}

/** `firstVisit` is for new members, `whatsNew` for those who know the app from before there were tours. */
export type TourKind = 'firstVisit' | 'whatsNew';

export interface TourDefinition {
  readonly kind: TourKind;
  readonly steps: readonly TourStep[];
  readonly when?: Condition;
}

export const TourDefinition = {
  stepsFor({ when, steps }: TourDefinition, access: UserAccess = UserAccess.none): readonly TourStep[] {
    if (when && !when(access)) return [];
    return steps.filter((step) => !step.when || step.when(access));
  },
};
