import { AppClock } from '~/core/utils/AppClock';
import { integer, type JsonObject, moment, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** Points that the workshop earned or, below zero, spent. */
export interface RewardPointEntry {
  readonly points: number;
  /** As sent, such as "referral_signup". */
  readonly reason: string;
  readonly description?: string;
  readonly createdAt: Moment;
  /** From when on they can be spent. */
  readonly availableAt?: Moment;
}

export const RewardPointEntry = {
  fromJson: (json: JsonObject): RewardPointEntry => ({
    points: integer(json.points) ?? 0,
    reason: sentText(json.reason) ?? '',
    description: sentText(json.description),
    createdAt: moment(json.created_at) ?? AppClock.now(),
    availableAt: moment(json.available_at),
  }),
};
