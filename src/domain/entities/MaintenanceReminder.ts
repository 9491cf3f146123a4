/*
 * Reads a maintenance reminder from JSON and decides whether its suggested message may be sent to
 * the customer. The due date and the due kilometres are read independently, so a reminder may have
 * either, both or neither.
 */
import { filledText, integer, type JsonObject, moment, onlyFlag, sentFlag, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface MaintenanceReminder {
  readonly id: string;
  /** Such as "oil"; `reminderTypeLabelTr` names it. */
  readonly type: string;
  readonly dueDate?: Moment;
  readonly dueKm?: number;
  readonly note?: string;
  /**
   * True when the server sends no flag: a reminder is active unless it says otherwise.
   */
  readonly isActive: boolean;
  readonly notifiedCount: number;
  readonly plate?: string;
  readonly daysLeft?: number;
  readonly estimatedDueDate?: Moment;
  readonly suggestedMessage?: string;
  /**
   * Three states: `canSendSuggestedMessage` lets undefined pass and stops at false.
   */
  readonly customerCanMessage?: boolean;
}

export const MaintenanceReminder = {
  fromJson: (json: JsonObject): MaintenanceReminder => ({
    id: text(json.id),
    type: filledText(json.type) ?? 'oil',
    dueDate: moment(json.due_date),
    dueKm: integer(json.due_km),
    note: filledText(json.note),
    isActive: sentFlag(json.is_active) ?? true,
    notifiedCount: integer(json.notified_count) ?? 0,
    plate: filledText(json.plate),
    daysLeft: integer(json.days_left),
    estimatedDueDate: moment(json.estimated_due_date),
    suggestedMessage: filledText(json.suggested_message),
    customerCanMessage: onlyFlag(json.customer_can_message),
  }),

  // A text to send is needed as well, so a missing `suggestedMessage` gives false even when the
  // customer can be messaged.
  canSendSuggestedMessage: ({ customerCanMessage, suggestedMessage }: MaintenanceReminder): boolean =>
    customerCanMessage !== false && suggestedMessage !== undefined,
};
