/*
 * The states of a device, each with its Turkish label.
 */
import { enumTable } from '~/core/utils/enums';

export const DeviceStatus = enumTable({
  active: 'Aktif',
  maintenance: 'Bakımda',
  retired: 'Emekli',
});
export type DeviceStatus = keyof typeof DeviceStatus;
