import { enumTable } from '~/core/utils/enums';

/** Whether a photo has reached the server. Known on the device only. */
export const PhotoSyncStatus = enumTable({
  localOnly: 'Cihazda',
  synced: 'Senkronize',
});
export type PhotoSyncStatus = keyof typeof PhotoSyncStatus;
