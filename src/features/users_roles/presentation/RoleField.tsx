import badge from 'icon:badge';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { AppSelectField } from '~/core/widgets/AppSelectField';
import { Text } from '~/ui/Text';
import type { OfferedRole } from '../offeredRoles';

interface RoleFieldProps {
  roles: readonly OfferedRole[];
  /** The key of the chosen one. */
  value: string;
  onChanged: (key: string) => void;
}

export function RoleField({ roles, value, onChanged }: RoleFieldProps) {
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
      {summary && (
        <Text size={13} color={rvTokens.textSecondary} dataKey="users-role-summary">
          Bu rol: {summary}
        </Text>
      )}
    </>
  );
}
