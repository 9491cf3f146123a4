/*
 * Reads, limits and writes the record of one tour. The key isn't part of the written JSON, so
 * whoever stores a record must keep it alongside, as OnboardingSnapshot does with its object by
 * tour key.
 */
import { clamp } from '~/core/utils/clamp';
import { integer, type JsonObject, moment, onlyFilledText } from '~/core/utils/json';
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
  clampStep: (step: number): number => clamp(step, 0, LAST_STEP),

  // A step that can't be read counts as 0, and the clamp then keeps it within 0 and LAST_STEP, so
  // 35 becomes 20.
  fromJson: (tourKey: string, json: JsonObject): OnboardingTourRecord => ({
    tourKey,
    status: OnboardingTourStatus.fromWire(json.status),
    step: OnboardingTourRecord.clampStep(integer(json.step) ?? 0),
    appVersion: onlyFilledText(json.app_version),
    at: moment(json.at ?? json.updated_at),
  }),

  toJson: ({ status, step, appVersion, at }: OnboardingTourRecord): JsonObject => ({
    status,
    step,
    app_version: appVersion,
    at: at?.toString(),
  }),
};
