/*
 * Turns the server's record of one key movement into a typed entry, reading the fields one by one
 * without checking them against each other.
 */
import { AppClock } from '~/core/utils/AppClock';
import { filledText, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A key that changed its place or its holder. */
export interface VehicleKeyMovement {
  readonly toStatus: string;
  readonly fromStatus?: string;
  readonly toHolder?: string;
  readonly note?: string;
  /**
   * The clock's present time stands in when the server's value can't be read.
   */
  readonly changedAt: Moment;
}

export const VehicleKeyMovement = {
  fromJson: (json: JsonObject): VehicleKeyMovement => ({
    toStatus: text(json.to_status),
    fromStatus: filledText(json.from_status),
    toHolder: filledText(json.to_holder),
    note: filledText(json.note),
    changedAt: moment(json.changed_at) ?? AppClock.now(),
  }),
};
