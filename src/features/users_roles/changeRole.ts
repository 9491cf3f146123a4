import type { Container } from '~/core/container';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame } from '~/core/data/merge';
import { writeInto } from '~/core/data/writeOnTop';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { withChanges } from '~/domain/changes/withChanges';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { RoleRow } from '~/domain/entities/RoleRow';

/** By their keys, which permissions somebody has ticked, and which they have taken off. */
export type Ticks = ReadonlyMap<string, boolean>;

export function withTicks(permissions: readonly string[], ticks: Ticks): ReadonlySet<string> {
  const ticked = [...ticks.keys()].filter((key) => ticks.get(key));
  return new Set([...permissions.filter((key) => !ticks.has(key)), ...ticked]);
}

/** What is typed in the form of a role. */
export interface TypedRole {
  readonly name: string;
  readonly discountLimitPercent?: number;
}

const FIELD_NAMES: FieldNames<TypedRole> = {
  name: 'Rol adı',
  discountLimitPercent: ['İndirim üst sınırı', FormatUtils.percent],
};

export const typedIn = ({ label, discountLimitPercent }: RoleRow): TypedRole => ({ name: label, discountLimitPercent });

interface RoleChanges extends TypedRole {
  readonly ticks: Ticks;
}

/**
 * Writes what was changed in a role since it was opened. Roles are sent whole: a right that a colleague has taken away
 * meanwhile must not come back with the rest.
 */
export function changeRole(
  container: Container,
  opened: RoleRow,
  known: KnownVersions<TypedRole>,
  { ticks, ...typed }: RoleChanges,
): Promise<void> {
  const repository = container.read(rolesRepositoryProvider);
  return writeInto(
    [FIELD_NAMES, opened.key],
    () => repository.directory(),
    (directory) => {
      const now = RoleDirectory.byKey(directory, opened.key) ?? opened;
      const wanted = withChanges(FIELD_NAMES, typedIn(now), known, { ...typed, name: typed.name.trim() });
      const permissions = RoleDirectory.ordered(directory, withTicks(now.permissions, ticks));
      const before = RoleDirectory.ordered(directory, new Set(now.permissions));
      if (isSame([typedIn(now), before], [wanted, permissions])) return undefined;
      const { name, discountLimitPercent } = wanted;
      const rights = { permissions, discountLimitPercent };
      if (opened.system) return () => repository.updateSystem(opened.key, rights);
      return () => repository.updateCustom(opened.id ?? 0, name, rights);
    },
  );
}
