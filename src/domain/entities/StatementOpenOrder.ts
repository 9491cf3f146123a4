/*
 * Reads an unpaid order of a statement. An amount that cannot be read counts as 0, so sums stay
 * numeric, while a missing due date or collection status stays undefined.
 */
import { decimal, filledText, type JsonObject, moment } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface StatementOpenOrder {
  /** In lira. */
  readonly remainingAmount: number;
  readonly dueDate?: Moment;
  /** As sent, such as "promised". */
  readonly collectionStatus?: string;
}

export const StatementOpenOrder = {
  fromJson: (json: JsonObject): StatementOpenOrder => ({
    remainingAmount: decimal(json.remaining_amount) ?? 0,
    dueDate: moment(json.due_date),
    collectionStatus: filledText(json.collection_status),
  }),
};
