import { integer, type JsonObject, moment, onlyText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { OnboardingTourStatus } from '../enums/OnboardingTourStatus';

const LAST_STEP = 20;

/** How far a member came in one guided tour. */
export interface OnboardingTourRecord {
  readonly tourKey: string;
  readonly status: OnboardingTourStatus;
  /** How many steps were seen. */
  readonly step: number;
  readonly appVersion?: string;
  readonly at?: Moment;
}

export const OnboardingTourRecord = {
  clampStep: (step: number): number => Math.min(Math.max(step, 0), LAST_STEP),

  fromJson: (tourKey: string, json: JsonObject): OnboardingTourRecord => ({
    tourKey,
    status: OnboardingTourStatus.fromWire(json.status),
    step: OnboardingTourRecord.clampStep(integer(json.step) ?? 0),
    appVersion: onlyText(json.app_version) || undefined,
    at: moment(json.at ?? json.updated_at),
  }),

  toJson: ({ status, step, appVersion, at }: OnboardingTourRecord): JsonObject => ({
    status,
    step,
    app_version: appVersion,
    at: at?.toString(),
  }),
};
