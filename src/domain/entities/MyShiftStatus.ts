import { isObject, type JsonObject, moment } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { ShiftInfo } from './ShiftInfo';

export interface MyShiftStatus {
  /** When the member agreed to share their location; none when they didn't, or took it back. */
  readonly consentGivenAt?: Moment;
  readonly activeShift?: ShiftInfo;
}

export const MyShiftStatus = {
  fromJson: (json: JsonObject): MyShiftStatus => ({
    consentGivenAt: moment(json.consent_given_at),
    activeShift: isObject(json.active_shift) ? ShiftInfo.fromJson(json.active_shift) : undefined,
  }),

  hasOpenShift: ({ activeShift }: MyShiftStatus): boolean =>
    activeShift !== undefined && activeShift.endedAt === undefined,
};
