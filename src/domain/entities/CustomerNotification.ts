/*
 * Reads one message record from the server's JSON, turning its channel, template and status into
 * the app's own enums. Each required field has a fallback, so a record with gaps can still be
 * shown.
 */
import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { type JsonObject, moment, sentText, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { NotificationStatus } from '~/domain/enums/NotificationStatus';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';

/** A message of the workshop to an order's customer. What stands in a vehicle owner's inbox is in `customer_inbox`. */
export interface CustomerNotification {
  readonly serviceOrderId: string;
  readonly channel: NotificationChannel;
  readonly templateType: NotificationTemplateType;
  readonly recipientPhone: string;
  readonly recipientEmail?: string;
  readonly status: NotificationStatus;
  readonly createdAt: Moment;
}

export const CustomerNotification = {
  // A fallback looks the same as a sent value: "draft" may mean that no status could be read.
  // Without a readable created_at the time of reading is used, so reading the same record again
  // gives a later time.
  fromJson: (json: JsonObject): CustomerNotification => ({
    serviceOrderId: text(json.service_order_id),
    channel: readEnum(NotificationChannel, json.channel, 'sms'),
    templateType: readEnum(NotificationTemplateType, json.template_type, 'vehicleReceived'),
    recipientPhone: sentText(json.recipient_phone) ?? '',
    recipientEmail: sentText(json.recipient_email),
    status: readEnum(NotificationStatus, json.status, 'draft'),
    createdAt: moment(json.created_at) ?? AppClock.now(),
  }),
};
