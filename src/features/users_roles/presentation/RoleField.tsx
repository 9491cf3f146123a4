/*
 * A select field for a role, with a note below it that sums up the chosen one. The choice itself
 * lives with the parent, which gets it through onChanged.
 */
import badge from 'icon:badge';
import { AppSelectField } from '~/ui/AppSelectField';
import { Note } from '~/ui/Note';
import type { OfferedRole } from '../offeredRoles';

interface RoleFieldProps {
  roles: readonly OfferedRole[];
  /** The key of the chosen one. */
  value: string;
  /**
   * Gets the current key again if the select reports none.
   */
  onChanged: (key: string) => void;
}

export function RoleField({ roles, value, onChanged }: RoleFieldProps) {
  // Undefined when the value matches no offered role; the note is then left out.
  const summary = roles.find(({ key }) => key === value)?.summary;
  return (
    <>
      <AppSelectField
        label="Rol"
        icon={badge}
        value={value}
        items={roles.map(({ key, label }) => ({ value: key, label }))}
        onChanged={(key) => onChanged(key ?? value)}
      />
      {summary && <Note dataKey="users-role-summary">Bu rol: {summary}</Note>}
    </>
  );
}
