import { sets } from './acts';
import { DioClient } from './DioClient';
import { sayFarewell } from './farewells';

/** Says on which phones the signed-in member gets messages. */
export interface DeviceTokenApi {
  register(token: string): Promise<void>;
  /** Also works once the member has signed out. */
  unregister(token: string): Promise<void>;
}

const DEVICES = '/device-tokens';

export class ApiDeviceTokenApi implements DeviceTokenApi {
  async register(token: string) {
    await DioClient.instance.dio.post(DEVICES, { token, platform: 'android' }, sets);
  }

  async unregister(token: string) {
    await sayFarewell({ method: 'delete', url: DEVICES, data: { token } });
  }
}
