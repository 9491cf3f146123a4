/*
 * Reads one gift request of the workshop from the server's JSON, with a fallback for each field,
 * so that a gap in the data still gives a complete object.
 */
import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { integer, type JsonObject, moment, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { RedemptionStatus } from '~/domain/enums/RedemptionStatus';

/** A gift that the workshop asked for in exchange for points. */
export interface RewardRedemption {
  readonly itemName: string;
  readonly pointsSpent: number;
  readonly status: RedemptionStatus;
  readonly createdAt: Moment;
}

export const RewardRedemption = {
  // Falls back to an empty name, 0 points, the status pending and the current time.
  fromJson: (json: JsonObject): RewardRedemption => ({
    itemName: sentText(json.item_name) ?? '',
    pointsSpent: integer(json.points_spent) ?? 0,
    status: readEnum(RedemptionStatus, json.status, 'pending'),
    createdAt: moment(json.created_at) ?? AppClock.now(),
  }),
};
