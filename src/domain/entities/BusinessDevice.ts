/*
 * Reads one platform device in the workshop from the server's JSON.
 */
import { readEnum } from '~/core/utils/enums';
import { type JsonObject, sentText } from '~/core/utils/json';
import { DeviceStatus } from '~/domain/enums/DeviceStatus';
import { DeviceType } from '~/domain/enums/DeviceType';

/** A device of the platform's that stands in the workshop. */
export interface BusinessDevice {
  readonly deviceType: DeviceType;
  readonly name: string;
  readonly serialNumber: string;
  readonly status: DeviceStatus;
}

export const BusinessDevice = {
  // Nothing is rejected here: the last argument of readEnum is the fallback, a tablet that is
  // active, and texts that were not sent become empty.
  fromJson: (json: JsonObject): BusinessDevice => ({
    deviceType: readEnum(DeviceType, json.device_type, 'tablet'),
    name: sentText(json.name) ?? '',
    serialNumber: sentText(json.serial_number) ?? '',
    status: readEnum(DeviceStatus, json.status, 'active'),
  }),
};
