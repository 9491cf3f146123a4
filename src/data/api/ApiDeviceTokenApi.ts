/*
 * Tells the server which device token is in use and takes it back, both at one path.
 */
import type { DeviceTokenApi } from '~/domain/repositories/DeviceTokenApi';
import { sets } from './acts';
import { DioClient } from './DioClient';
import { sayFarewell } from './farewells';

const DEVICES = '/device-tokens';

export class ApiDeviceTokenApi implements DeviceTokenApi {
  async register(token: string) {
    await DioClient.instance.dio.post(DEVICES, { token, platform: 'android' }, sets);
  }

  async unregister(token: string) {
    // The token travels in the body of the delete, not in its path.
    await sayFarewell({ method: 'delete', url: DEVICES, data: { token } });
  }
}
