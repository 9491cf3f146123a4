/*
 * Shows one member of staff with role and phone, and a menu for whoever may manage them. Editing
 * opens a sheet, switching the active state goes through `useMemberChange`, and resetting a
 * password asks first and then shows the new one in a dialog. The card itself only reads; the
 * writes start in the menu.
 */
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { userRepositoryProvider } from '~/data/providers/userRepositoryProvider';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { User } from '~/domain/entities/User';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { ListTile } from '~/ui/ListTile';
import { Menu } from '~/ui/Menu';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { roleTextOf } from '../offeredRoles';
import { roleDirectoryProvider } from '../roleDirectoryProvider';
import { MemberForm } from './MemberForm';
import classes from './staff.module.css';
import { TemporaryPassword } from './TemporaryPassword';
import { useMemberChange } from './useMemberChange';
import { useRoles } from './useRoles';

export function MemberCard({ member }: { member: User }) {
  const { fullName, phone, isActive } = member;
  // Undefined until the directory has loaded. The card does not wait for it: the role's name comes
  // from the member, and only the summary stays empty.
  const { value: directory } = useWatch(roleDirectoryProvider);
  const summary = directory && RoleDirectory.byKey(directory, User.roleKeyOrName(member))?.summary;
  // Spreading the name takes its first whole character, even one made of two UTF-16 units, which
  // indexing the string would cut in half. An empty name gives '?'.
  return (
    <Card>
      <ListTile
        icon={
          <span className={isActive ? classes.avatar : classes.formerAvatar} aria-hidden>
            {[...fullName][0] ?? '?'}
          </span>
        }
        title={<b>{isActive ? fullName : <s>{fullName}</s>}</b>}
        subtitle={
          <>
            {joined([roleTextOf(member), FormatUtils.phone(phone)], ' • ')}
            <span className={classes.line}>{summary}</span>
          </>
        }
        trailing={member.canManage && <MemberMenu member={member} />}
      />
    </Card>
  );
}

/**
 * Two savings run apart from each other here, the member change and the password reset; either one
 * disables the menu, so they cannot be started over each other from it.
 */
function MemberMenu({ member }: { member: User }) {
  const { id, fullName, isActive, isBusinessOwner } = member;
  const context = useAppContext();
  const withRoles = useRoles();
  const { saving, change } = useMemberChange(member);
  const resetting = useSave();

  // The sheet needs a role directory, so it is opened from the callback of `withRoles`, which
  // supplies one.
  const edit = () =>
    withRoles((directory) => void showAppSheet(context, <MemberForm member={member} directory={directory} />));
  const resetPassword = async () => {
    const isMeant = await confirmDestructive(context, {
      title: 'Şifre sıfırlansın mı?',
      message: `${fullName} için geçici bir şifre üretilecek ve mevcut oturumları kapanacak. Şifreyi personelinize siz iletirsiniz.`,
      label: 'Sıfırla',
      dataKey: 'reset-password-confirm',
    });
    // The page may have gone while the question was open. Nothing has been sent yet, so stopping
    // here leaves the old password in force.
    if (!isMeant || !context.mounted) return;
    // Taken before the request, so that showing the result does not depend on the page still being
    // there.
    const { container, router } = context;
    // Remembered for comparison after the reply: if `memberProvider` holds another value by then,
    // for example after a change of account, the password is not shown to whoever is there now.
    const manager = container.read(memberProvider);
    const reset = async () => {
      const password = await container.read(userRepositoryProvider).resetPassword(id);
      // Nobody can ask for it again: shown also to who has left the page meanwhile.
      if (container.read(memberProvider) !== manager) return;
      // Not awaited, so saving ends when the dialog opens and not when it is closed.
      void router.show(<TemporaryPassword fullName={fullName} password={password} />);
    };
    await resetting.save(reset, { changesData: false, failed: errorText });
  };

  // Label and new value come from the same flag: an active member gets 'Pasifleştir', which sends
  // false. For the business owner the reset entry is `false` and is filtered out, leaving two
  // entries.
  const entries = [
    { label: 'Düzenle / Rol Değiştir', onSelected: edit },
    { label: isActive ? 'Pasifleştir' : 'Aktifleştir', onSelected: () => change({ isActive: !isActive }) },
    !isBusinessOwner && { label: 'Şifre sıfırla', onSelected: () => void resetPassword() },
  ].filter((entry) => entry !== false);
  return <Menu tooltip={`${fullName} için işlemler`} enabled={!saving && !resetting.saving} entries={entries} />;
}
