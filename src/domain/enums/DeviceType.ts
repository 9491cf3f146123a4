/*
 * The kinds of device, each with the Turkish label it shows.
 */
import { enumTable } from '~/core/utils/enums';

export const DeviceType = enumTable({
  tablet: 'Tablet',
  stand: 'Stand',
  printer: 'Yazıcı',
  terminal: 'POS Terminali',
});
export type DeviceType = keyof typeof DeviceType;
