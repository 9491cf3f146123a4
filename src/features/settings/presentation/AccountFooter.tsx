/*
 * Renders the sign-out and delete-account buttons, with the app version and the signed-in member's
 * name and role below. The work behind both buttons lies in the two hooks, which also report when
 * it is under way.
 */
import deleteForever from 'icon:delete_forever';
import logout from 'icon:logout';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { User } from '~/domain/entities/User';
import { UserRole } from '~/domain/enums/UserRole';
import { useSignOut } from '~/features/auth/useSignOut';
import { appVersionProvider } from '~/features/providers/appVersion';
import { Button } from '~/ui/Button';
import { useDeleteAccount } from '../useDeleteAccount';
import classes from './settings.module.css';

/** Who is signed in, and the ways out. */
export function AccountFooter({ user }: { user: User }) {
  // The version comes from a provider that may have no value yet; the empty default keeps the word
  // "undefined" out of the line below.
  const { value: version = '' } = useWatch(appVersionProvider);
  const { leaving, signOut } = useSignOut();
  // Kept apart from the sign-out's flag, so that the busy state shows on the button that was
  // pressed.
  const { deleting, deleteAccount } = useDeleteAccount();
  return (
    <>
      <div className={classes.danger}>
        <Button variant="outlined" icon={logout} color={rvTokens.dangerText} wide busy={leaving} onPressed={signOut}>
          Çıkış Yap
        </Button>
        <Button
          variant="text"
          icon={deleteForever}
          color={rvTokens.dangerText}
          wide
          busy={deleting}
          onPressed={() => void deleteAccount()}
          dataKey="settings-delete-account"
        >
          Hesabımı Sil
        </Button>
      </div>
      <p className={classes.version}>
        Ravelo v{version} • {user.fullName} ({UserRole[user.role].label})
      </p>
    </>
  );
}
