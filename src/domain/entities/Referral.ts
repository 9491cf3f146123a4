import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { filledText, integer, type JsonObject, moment, onlyFlag, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { ReferralStatus } from '~/domain/enums/ReferralStatus';

/** A workshop that came with this one's code. */
export interface Referral {
  readonly referredBusinessName: string;
  readonly status: ReferralStatus;
  readonly pointsEarned: number;
  readonly createdAt: Moment;
  readonly awaitingPurchase?: boolean;
  /** How far its public page is. */
  readonly vitrinState?: string;
}

export const Referral = {
  fromJson: (json: JsonObject): Referral => ({
    referredBusinessName: sentText(json.referred_business_name) ?? '',
    status: readEnum(ReferralStatus, json.status, 'signedUp'),
    pointsEarned: integer(json.points_earned) ?? 0,
    createdAt: moment(json.created_at) ?? AppClock.now(),
    awaitingPurchase: onlyFlag(json.awaiting_purchase),
    vitrinState: filledText(json.vitrin_state),
  }),
};
