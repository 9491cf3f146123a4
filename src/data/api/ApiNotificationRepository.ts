/*
 * Lists the messages noted for a service order and notes new ones. `record` picks the endpoint by
 * channel, and the row it returns is parsed in `addNotification`. Each of its requests comes with
 * a search of the order's log, which can recognise the note there if the reply is lost.
 */
import { StateError } from '~/core/utils/errors';
import { type JsonObject, list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import type { NotificationRepository } from '~/domain/repositories/NotificationRepository';
import { readList } from './readList';
import { api, ops } from './requests';
import { takes } from './takes';

export class ApiNotificationRepository implements NotificationRepository {
  async getNotifications(orderId?: string) {
    // Without an order there is no list to ask for, so no request is made.
    if (!orderId) return [];
    return readList(await api.get(path`/service-orders/${orderId}/notifications`), CustomerNotification.fromJson);
  }

  async addNotification(notification: CustomerNotification, known?: readonly CustomerNotification[]) {
    return CustomerNotification.fromJson(await record(notification, known));
  }
}

async function record(notification: CustomerNotification, known?: readonly CustomerNotification[]) {
  const { serviceOrderId, channel, templateType, recipientPhone, recipientEmail } = notification;
  if (channel === 'sms') throw new StateError('SMS kanalı kaldırıldı; müşteriye e-posta ile gönderin.');
  const log = path`/service-orders/${serviceOrderId}/notifications`;
  const message = {
    template_type: NotificationTemplateType[templateType].wire,
    recipient_phone: recipientPhone,
    recipient_email: recipientEmail || undefined,
  };
  // Kept as text, since two date objects for the same moment would not be equal.
  const before = known?.map(({ createdAt }) => String(createdAt));
  const isNoted = (row: JsonObject) => {
    const noted = CustomerNotification.fromJson(row);
    const isSame = noted.channel === channel && noted.templateType === templateType;
    // Same channel and template are not enough, as a message may be repeated. If 10:00 is known
    // and the log holds 10:00 and 10:05, the latter is the new note. Without `known` nothing is
    // recognised.
    return isSame && before !== undefined && !before.includes(String(noted.createdAt));
  };
  const find = async () => list(await api.get(log)).find(isNoted);
  if (channel === 'email') return one(await ops.post(`${log}/email-send`, message, takes(find)));
  if (channel === 'whatsapp') {
    // This endpoint answers with the row under `notification`, so a found row is wrapped alike;
    // none found stays undefined.
    const findNoted = () => find().then((row) => row && { notification: row });
    return one(one(await ops.post(`${log}/whatsapp-opened`, message, takes(findNoted))).notification);
  }
  // The channels left share one endpoint, so here the body must name the channel.
  const preview = { ...message, channel: NotificationChannel[channel].wire };
  return one(await api.post(`${log}/preview`, preview, takes(find)));
}
