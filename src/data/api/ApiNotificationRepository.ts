import { StateError } from '~/core/utils/errors';
import { list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import type { NotificationRepository } from '~/domain/repositories/NotificationRepository';
import { creates, unlooked } from './acts';
import { api, ops } from './requests';

export class ApiNotificationRepository implements NotificationRepository {
  async getNotifications(orderId?: string) {
    if (!orderId) return [];
    return list(await api.get(path`/service-orders/${orderId}/notifications`)).map(CustomerNotification.fromJson);
  }

  async addNotification(notification: CustomerNotification, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    return CustomerNotification.fromJson(await record(notification, idempotencyKey));
  }
}

async function record(notification: CustomerNotification, idempotencyKey?: string) {
  const { serviceOrderId, channel, templateType, recipientPhone, recipientEmail } = notification;
  if (channel === 'sms') throw new StateError('SMS kanalı kaldırıldı; müşteriye e-posta ile gönderin.');
  const log = path`/service-orders/${serviceOrderId}/notifications`;
  const message = {
    template_type: NotificationTemplateType[templateType].wire,
    recipient_phone: recipientPhone,
    recipient_email: recipientEmail || undefined,
  };
  const sentOnce = creates(idempotencyKey);
  if (channel === 'email') return one(await ops.post(`${log}/email-send`, message, sentOnce));
  if (channel === 'whatsapp') return one(one(await ops.post(`${log}/whatsapp-opened`, message, sentOnce)).notification);
  const preview = { ...message, channel: NotificationChannel[channel].wire };
  return one(await api.post(`${log}/preview`, preview, unlooked));
}
