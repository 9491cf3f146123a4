import { integer, type JsonObject, text } from '~/core/utils/json';

export interface PaymentReminderResult {
  /** How often the customer was reminded, this time included. */
  readonly reminderCount: number;
  /** Empty when its reply was lost, and only the count could be learned. */
  readonly suggestedMessage: string;
}

export const PaymentReminderResult = {
  fromJson: (json: JsonObject): PaymentReminderResult => ({
    reminderCount: integer(json.reminder_count) ?? 0,
    suggestedMessage: text(json.suggested_message),
  }),
};
