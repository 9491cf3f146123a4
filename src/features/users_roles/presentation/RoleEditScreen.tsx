import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { EditPage } from '~/shared/widgets/EditPage';
import { Text } from '~/ui/Text';
import { roleDirectoryProvider } from '../roleDirectoryProvider';
import { RoleForm } from './RoleForm';

/** `rol` is the key of the role to edit, or "yeni" for one that the workshop makes itself. */
export function RoleEditScreen({ rol }: { rol: string }) {
  const isNew = rol === 'yeni';
  return (
    <EditPage title={isNew ? 'Yeni rol' : 'Rol yetkileri'} source={roleDirectoryProvider}>
      {(directory) => {
        const role = isNew ? undefined : RoleDirectory.byKey(directory, rol);
        const mayEdit = isNew ? directory.canManageCustomRoles : role?.editable && !role.locked;
        if (!mayEdit) return <Text align="center">Bu rolün yetkilerini değiştirme yetkiniz yok.</Text>;
        return <RoleForm directory={directory} role={role} />;
      }}
    </EditPage>
  );
}
