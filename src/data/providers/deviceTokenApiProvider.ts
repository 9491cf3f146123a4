/*
 * Provides the device token API, with the domain interface as its type for users.
 */
import { provider } from '~/core/container';
import { ApiDeviceTokenApi } from '~/data/api/ApiDeviceTokenApi';
import type { DeviceTokenApi } from '~/domain/repositories/DeviceTokenApi';

export const deviceTokenApiProvider = provider((): DeviceTokenApi => new ApiDeviceTokenApi(), {
  name: 'deviceTokenApi',
});
