import { enumTable, readEnum } from '~/core/utils/enums';

export const UserRole = enumTable({
  owner: 'Patron',
  director: 'Müdür',
  manager: 'Usta',
  advisor: 'Servis danışmanı',
  accounting: 'Muhasebe',
  employee: 'Çalışan',
  apprentice: 'Çırak',
  custom: 'Özel rol',
});
export type UserRole = keyof typeof UserRole;

/** A workshop's own roles have keys such as "custom:12"; they and every unknown key are `custom`. */
export const userRoleFromKey = (key: string): UserRole => readEnum(UserRole, key.trim(), 'custom');
