import type { Container } from '~/core/container';
import { writeOnTop } from '~/core/network/repeatLost';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { RoleRow } from '~/domain/entities/RoleRow';

/** By their keys, which permissions somebody has ticked, and which they have taken off. */
export type Ticks = ReadonlyMap<string, boolean>;

export function withTicks(permissions: readonly string[], ticks: Ticks): ReadonlySet<string> {
  const ticked = [...ticks.keys()].filter((key) => ticks.get(key));
  return new Set([...permissions.filter((key) => !ticks.has(key)), ...ticked]);
}

export interface RoleChanges {
  readonly name: string;
  readonly ticks: Ticks;
  readonly discountLimitPercent?: number;
}

/**
 * Writes what was changed in a role since it was opened. Roles are sent whole: a right that a colleague has taken away
 * meanwhile must not come back with the rest.
 */
export function changeRole(container: Container, opened: RoleRow, changes: RoleChanges): Promise<void> {
  const repository = container.read(rolesRepositoryProvider);
  const { name, ticks, discountLimitPercent: limit } = changes;
  return writeOnTop(
    () => repository.directory(),
    (directory) => {
      const now = RoleDirectory.byKey(directory, opened.key) ?? opened;
      const rights = {
        permissions: RoleDirectory.ordered(directory, withTicks(now.permissions, ticks)),
        discountLimitPercent: limit === opened.discountLimitPercent ? now.discountLimitPercent : limit,
      };
      if (opened.system) return repository.updateSystem(opened.key, rights);
      return repository.updateCustom(opened.id ?? 0, name.trim() === opened.label ? now.label : name, rights);
    },
  );
}
