import { provider } from '~/core/container';
import { ApiDeviceTokenApi, type DeviceTokenApi } from '~/data/api/ApiDeviceTokenApi';

export const deviceTokenApiProvider = provider((): DeviceTokenApi => new ApiDeviceTokenApi(), {
  name: 'deviceTokenApi',
});
