/*
 * Reads which facts about a workshop were checked. A value that is no object gives undefined,
 * which keeps "nothing known" apart from an object whose checks are all false.
 */
import { isObject, isTrue, onlyInteger } from '~/core/utils/json';

/** What has been checked about a workshop. */
export interface JobPoolVerification {
  readonly businessInfo: boolean;
  readonly phone: boolean;
  readonly trade: boolean;
  readonly completedJobs: number;
}

export const JobPoolVerification = {
  tryParse(value: unknown): JobPoolVerification | undefined {
    if (!isObject(value)) return undefined;
    return {
      businessInfo: isTrue(value.business_info),
      phone: isTrue(value.phone),
      trade: isTrue(value.trade),
      completedJobs: onlyInteger(value.completed_jobs) ?? 0,
    };
  },
};
