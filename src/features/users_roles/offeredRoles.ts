import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { RoleRow } from '~/domain/entities/RoleRow';
import { User } from '~/domain/entities/User';
import { UserRole } from '~/domain/enums/UserRole';

export type OfferedRole = Pick<RoleRow, 'key' | 'label' | 'summary'>;

/** What a member of staff is called in this workshop. */
export const roleTextOf = ({ roleLabel, role }: User): string => roleLabel ?? UserRole[role].label;

/**
 * The roles to choose from for a member, who may hold one that the signed-in member could not give. It stays theirs.
 */
export function offeredRoles(directory: RoleDirectory, member: User): OfferedRole[] {
  const assignable = RoleDirectory.assignable(directory);
  const key = User.roleKeyOrName(member);
  if (assignable.some((role) => role.key === key)) return assignable;
  const present = RoleDirectory.byKey(directory, key) ?? { key, label: roleTextOf(member), summary: '' };
  return [present, ...assignable];
}
