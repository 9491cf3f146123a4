/*
 * The states of a boost with their Turkish labels; `expired` and `canceled` stay apart.
 */
import { enumTable } from '~/core/utils/enums';

export const BoostStatus = enumTable({
  pending: 'Beklemede',
  scheduled: 'Sırada',
  active: 'Aktif',
  expired: 'Süresi Doldu',
  canceled: 'İptal',
  paused: 'Pasif',
});
export type BoostStatus = keyof typeof BoostStatus;
