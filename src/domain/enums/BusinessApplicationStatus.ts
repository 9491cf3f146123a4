import { enumTable } from '~/core/utils/enums';

/** How far a vehicle owner has come on the way to a workshop's account, by what leads on from there. */
export const BusinessApplicationStatus = enumTable({
  none: 'İşletme hesabı aç',
  pending: 'Başvurun inceleniyor',
  infoRequested: 'Başvurunda eksik var',
  approved: 'Vitrinim',
  rejected: 'İşletme hesabı aç',
});
export type BusinessApplicationStatus = keyof typeof BusinessApplicationStatus;
