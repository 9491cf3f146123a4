import { type JsonObject, moment, records, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** What the support team wrote back. */
export interface SupportReply {
  readonly body: string;
  readonly createdAt?: Moment;
}

/** A request that the workshop has sent to the support team. */
export interface SupportRequestRow {
  readonly reference: string;
  readonly categoryLabel: string;
  readonly subject: string;
  /** "new", "in_progress", "answered" or another one; `statusLabel` says it in words. */
  readonly status: string;
  readonly statusLabel: string;
  readonly createdAt?: Moment;
  readonly replies: readonly SupportReply[];
}

const readReply = (json: JsonObject): SupportReply => ({
  body: text(json.body),
  createdAt: moment(json.created_at),
});

export const SupportRequestRow = {
  fromJson: (json: JsonObject): SupportRequestRow => ({
    reference: text(json.reference),
    categoryLabel: text(json.category_label),
    subject: text(json.subject),
    status: text(json.status),
    statusLabel: text(json.status_label),
    createdAt: moment(json.created_at),
    replies: records(json.replies, readReply),
  }),
};
