import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { UserAccess } from '~/domain/entities/UserAccess';

/** A way into the app from the menu of its icon. */
export interface AppShortcut {
  readonly type: string;
  readonly title: string;
  readonly route: string;
}

const INTAKE: AppShortcut = { type: 'rn_intake', title: 'Hızlı Kabul', route: '/intake?kamera=1' };

const SHORTCUTS: readonly AppShortcut[] = [
  INTAKE,
  { type: 'rn_plate', title: 'Plaka ara', route: '/vehicles' },
  { type: 'rn_open_orders', title: 'Açık işler', route: '/orders' },
];

/** Those that the member may use; all of them while nothing is known of the member's rights. */
export function shortcutsFor(access: UserAccess | undefined): readonly AppShortcut[] {
  if (!access || RolePermissions.canCreateOrders(access)) return SHORTCUTS;
  return SHORTCUTS.filter((shortcut) => shortcut !== INTAKE);
}

export function shortcutRoute(type: string): string | undefined {
  return SHORTCUTS.find((shortcut) => shortcut.type === type)?.route;
}
