/*
 * Lists a customer's notifications, marks them as read and ties the device's push token to the
 * account. Two tokens are in play: the first proves who asks, the second names the device.
 */
import { CustomerInbox } from '~/domain/entities/customer_inbox/CustomerNotification';
import type { CustomerNotificationRepository } from '~/domain/repositories/CustomerNotificationRepository';
import { sets } from './acts';
import { bearer, customerApi, throwCustomerError } from './customerRequests';
import { sayFarewell } from './farewells';

/**
 * Registering and unregistering share this body, so both name the device alike.
 */
const device = (token: string) => ({ token, platform: 'android' });

export class ApiCustomerNotificationRepository implements CustomerNotificationRepository {
  async list(token: string) {
    return CustomerInbox.fromJson(await customerApi.get('/notifications', undefined, bearer(token)));
  }

  async markAllRead(token: string) {
    return CustomerInbox.unreadCount(await customerApi.post('/notifications/read', undefined, bearer(token, sets)));
  }

  async registerDevice(token: string, pushToken: string) {
    await customerApi.post('/me/devices', device(pushToken), bearer(token, sets));
  }

  async unregisterDevice(token: string, pushToken: string) {
    // The customerApi calls leave out the /customer-account part; sayFarewell gets it spelled out,
    // along with the session's token.
    const url = '/customer-account/me/devices';
    await sayFarewell({ method: 'delete', url, data: device(pushToken), token }).catch(throwCustomerError);
  }
}
