/*
 * Shows the staff with their open invitations, and offers ways to invite somebody by e-mail or by
 * code. The outer component checks the right to manage users and shows a locked page without it.
 * The inner one watches the data and runs both kinds of invitation, which first obtain the role
 * directory through withRoles. A code is made only after a role has been chosen, and the directory
 * is invalidated once that attempt ends.
 */
import personAdd from 'icon:person_add';
import pin from 'icon:pin';
import shieldPerson from 'icon:shield_person';
import { useDeferredValue } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { RoleRow } from '~/domain/entities/RoleRow';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { usersProvider } from '~/features/providers/users';
import { useTour } from '~/features/tours/useTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Loaded } from '~/shared/widgets/Loaded';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { Fab } from '~/ui/Fab';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { inviteByCodeProvider } from '../inviteByCodeProvider';
import { roleDirectoryProvider } from '../roleDirectoryProvider';
import { staffInvitesProvider } from '../staffInvitesProvider';
import { EmailInvites } from './EmailInvites';
import { InviteCode } from './InviteCode';
import { InviteForm } from './InviteForm';
import { MemberCard } from './MemberCard';
import { RoleChoice } from './RoleChoice';
import { useRoles } from './useRoles';

/** Who works in the workshop, and as what. */
export function UsersScreen() {
  const mayManage = useRight(RolePermissions.canManageUsers);
  // Staff is a component of its own so that its hooks, among them the watch on the users, do not
  // run for somebody without the right.
  if (mayManage) return <Staff />;
  return (
    <LockedPage
      title="Kullanıcılar"
      subtitle="Personel yönetimi yetkiniz yok. Yetki için işletme sahibinize başvurun."
    />
  );
}

function Staff() {
  const context = useAppContext();
  const { router, container } = context;
  const withRoles = useRoles();
  const { saving, save } = useSave();
  // Watches only whether there is a value, which is enough to decide on the content width.
  const isThere = useDeferredValue(useWatch(usersProvider, ({ hasValue }) => hasValue));
  useTour('teamRoles');

  const invite = () => withRoles((directory) => void showAppSheet(context, <InviteForm directory={directory} />));

  const inviteByCode = () =>
    withRoles(async (directory) => {
      // Waits for the dialog; the result is the tapped role, or nothing if it was cancelled.
      const role = await router.show<RoleRow>(<RoleChoice roles={RoleDirectory.assignable(directory)} />);
      // The wait may have outlasted this page, in which case no code is made.
      if (!role || !context.mounted) return;
      // Taken before the request, to be compared after it. If the signed-in member has changed by
      // then, the code is not shown, since it was made for somebody else's session.
      const member = container.read(memberProvider);
      const makeCode = async () => {
        // The server gets just the key; the whole row goes to the dialog with the code.
        const code = await container.read(inviteByCodeProvider)(role.key);
        // Whatever page is open by now: nobody finds it anywhere else.
        if (container.read(memberProvider) === member)
          void router.show(<InviteCode page={context} role={role} code={code} />);
      };
      // The finally runs after failure as well, for instance when a colleague has deleted the role
      // meanwhile, so the next choice is made from a fresh directory. It must enclose the whole of
      // makeCode, as invalidating before the request ends could reload the old state.
      await save(() => makeCode().finally(() => container.invalidate(roleDirectoryProvider)), {
        changesData: false,
        failed: errorText,
      });
    });

  return (
    <Scaffold
      title="Kullanıcılar ve Roller"
      actions={
        <>
          <TourTarget tourKey={TourKeys.teamRoles}>
            <IconButton
              icon={shieldPerson}
              tooltip="Roller ve yetkiler"
              onPressed={() => void router.push('/users/roles')}
              dataKey="users-roles-matrix"
            />
          </TourTarget>
          <IconButton
            icon={pin}
            tooltip="Davet Kodu Üret"
            enabled={!saving}
            onPressed={inviteByCode}
            dataKey="users-invite-code"
          />
        </>
      }
      contentWidth={isThere ? 640 : undefined}
      fab={
        <TourTarget tourKey={TourKeys.teamStaff}>
          <Fab icon={personAdd} label="Davet Et" onPressed={invite} />
        </TourTarget>
      }
    >
      <Loaded source={usersProvider} besides={[staffInvitesProvider, roleDirectoryProvider]}>
        {(staff) => (
          <>
            <EmailInvites />
            {staff.map((member) => (
              <MemberCard key={member.id} member={member} />
            ))}
          </>
        )}
      </Loaded>
    </Scaffold>
  );
}
