/*
 * Turns one review, as the server sends it in snake_case JSON, into a typed read-only record.
 * Everything happens in one pass: each field goes through a reader that fits its type, and nothing
 * is kept between calls. The object and the interface share a name, so one import serves both as
 * the type and as the place of its reader.
 */
import { readEnum } from '~/core/utils/enums';
import { filledText, integer, isTrue, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { ReviewStatus } from '~/domain/enums/ReviewStatus';
import { givenName } from './customerName';

/** What a customer says of the workshop, or has been invited to say. */
export interface BusinessReview {
  readonly id: string;
  readonly status: ReviewStatus;
  readonly inviteToken?: string;
  /** In stars. */
  readonly rating?: number;
  readonly comment?: string;
  readonly customerName?: string;
  readonly replyText?: string;
  readonly publishedAt?: Moment;
  readonly createdAt?: Moment;
  readonly reportedByBusiness: boolean;
  readonly inviteEmailedAt?: Moment;
  readonly badge?: string;
  /** Why it is not public yet. */
  readonly pendingLabel?: string;
}

export const BusinessReview = {
  // pendingLabel depends on two fields: unless pending_verification is true, a label that was sent
  // is dropped. When it is true and no label can be read, the Turkish default stands in.
  fromJson: (json: JsonObject): BusinessReview => ({
    id: text(json.id),
    status: readEnum(ReviewStatus, json.status, 'invited'),
    inviteToken: filledText(json.invite_token),
    rating: integer(json.rating),
    comment: filledText(json.comment),
    customerName: givenName(filledText(json.customer_name)),
    replyText: filledText(json.reply_text),
    publishedAt: moment(json.published_at),
    createdAt: moment(json.created_at),
    reportedByBusiness: isTrue(json.reported_by_business),
    inviteEmailedAt: moment(json.invite_emailed_at),
    badge: filledText(json.badge),
    pendingLabel: isTrue(json.pending_verification)
      ? (filledText(json.pending_label) ?? 'Doğrulama bekliyor (yayında değil)')
      : undefined,
  }),
};
