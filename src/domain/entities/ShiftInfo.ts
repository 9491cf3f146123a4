/*
 * Reads a work shift from JSON. A start that cannot be read becomes the present moment, whereas an
 * end that cannot be read stays undefined, as for an open shift.
 */
import { AppClock } from '~/core/utils/AppClock';
import { type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface ShiftInfo {
  readonly id: string;
  readonly userName: string;
  readonly startedAt: Moment;
  /** None while the shift is open. */
  readonly endedAt?: Moment;
}

export const ShiftInfo = {
  fromJson: (json: JsonObject): ShiftInfo => ({
    id: text(json.id),
    userName: text(json.user_name),
    startedAt: moment(json.started_at) ?? AppClock.now(),
    endedAt: moment(json.ended_at),
  }),
};
