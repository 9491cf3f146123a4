import { FormatUtils } from '~/core/utils/FormatUtils';
import { decimal, filledText, integer, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { collectionStatusLabelTr } from '~/domain/enums/stateLabels';

export interface OverdueOrderSummary {
  readonly id: string;
  readonly plate?: string;
  readonly customerName?: string;
  /** In lira. */
  readonly remainingAmount: number;
  readonly dueDate?: Moment;
  readonly promisedPaymentDate?: Moment;
  readonly reminderCount: number;
  /** Such as "promised". */
  readonly collectionStatus: string;
}

export const OverdueOrderSummary = {
  fieldNames: {
    dueDate: ['Vade', FormatUtils.date],
    promisedPaymentDate: ['Söz verilen', FormatUtils.date],
    collectionStatus: ['Tahsilat durumu', collectionStatusLabelTr],
  } satisfies Partial<FieldNames<OverdueOrderSummary>>,

  /** The statuses that settle a debt, with what becomes of it. */
  settled: { collected: 'Tahsil edilen', written_off: 'Silinen borç' } as Readonly<Record<string, string>>,

  fromJson: (json: JsonObject): OverdueOrderSummary => ({
    id: text(json.id),
    plate: filledText(json.plate),
    customerName: filledText(json.customer_name),
    remainingAmount: decimal(json.remaining_amount) ?? 0,
    dueDate: moment(json.due_date),
    promisedPaymentDate: moment(json.promised_payment_date),
    reminderCount: integer(json.reminder_count) ?? 0,
    collectionStatus: filledText(json.collection_status) ?? 'pending',
  }),
};
