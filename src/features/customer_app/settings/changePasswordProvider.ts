/*
 * Gives `signInIfRefused` two steps: the password change itself, and a login with the new
 * password. That login succeeds only if the new password is already in force, so the second step
 * can report a change as done whose reply was lost.
 */
import { provider } from '~/core/container';
import { attempt } from '~/core/utils/attempt';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { signInIfRefused } from '~/features/auth/signInIfRefused';
import { customerIdProvider, customerSessionProvider } from '../session/customerSessionProvider';
import { changeAccount } from './accountSettings';

interface PasswordChange {
  readonly current: string;
  readonly next: string;
}

/** Gives the vehicle owner another password. */
export const changePasswordProvider = provider(
  (ref) => {
    ref.watch(customerIdProvider);
    const accounts = ref.read(customerAccountRepositoryProvider);
    const session = ref.read(customerSessionProvider.controller);
    return signInIfRefused(
      ({ current, next }: PasswordChange) =>
        changeAccount(ref, (settings, token) => settings.changePassword(token, current, next)),
      async ({ next }) => {
        const { token } = await accounts.login(session.state.account?.email ?? '', next);
        // The login opened a session of its own just for this check; the owner's session keeps its
        // token.
        await attempt(() => accounts.logout(token), '[Account] deneme oturumu kapatılamadı: ');
        await session.refresh();
        return 'Şifren değiştirildi.';
      },
    );
  },
  { name: 'changePassword' },
);
