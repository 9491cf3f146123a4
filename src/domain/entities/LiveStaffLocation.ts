import { decimal, filledText, integer, type JsonObject, moment } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface LiveStaffLocation {
  readonly latitude: number;
  readonly longitude: number;
  /** What the member said they are doing. */
  readonly taskContext?: string;
  readonly pingedAt?: Moment;
  /** Minutes to the workshop, as the server estimates. */
  readonly etaMinutes?: number;
}

export const LiveStaffLocation = {
  fromJson: (json: JsonObject): LiveStaffLocation => ({
    latitude: decimal(json.latitude) ?? 0,
    longitude: decimal(json.longitude) ?? 0,
    taskContext: filledText(json.task_context),
    pingedAt: moment(json.pinged_at),
    etaMinutes: integer(json.eta_minutes),
  }),
};
