import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { User } from '~/domain/entities/User';

/** Everybody may look for parts and compare prices; this is for whoever may order them. */
export const canOrderParts = (user: User | undefined): boolean => RolePermissions.canManageVehicles(user?.access);

export const ORDER_RIGHT_NOTE =
  'Parça talebi göndermek için «Araç kaydı ve fotoğraf» yetkisi gerekir. Fiyatları ve talepleri görebilirsiniz.';
