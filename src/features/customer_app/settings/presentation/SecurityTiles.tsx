/*
 * Gathers the ways to secure the account: changing the password, resetting a forgotten one and
 * ending the sessions on other devices. A password change goes through a dialog, a reset leads to
 * its own page, and closing sessions runs directly from its tile. The number of other sessions
 * comes from the account and decides both the text and whether that last tile can be tapped.
 */
import devices from 'icon:devices';
import lockReset from 'icon:lock_reset';
import password from 'icon:password';
import { useAppContext } from '~/core/router';
import { passwordError, presentError } from '~/features/customer_app/account_forms/fieldRules';
import { ListTile } from '~/ui/ListTile';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { changeAccount } from '../accountSettings';
import { ask } from './ask';
import { useAccountAction } from './useAccountAction';

/**
 * An unknown count gets a description of what the tile does instead of a number. Zero says that no
 * other session is open, and 3 gives "Bu cihaz dışında 3 açık oturum var."
 */
function sessionsText(others: number | undefined): string {
  if (others === undefined) return 'Bu cihaz dışındaki bütün oturumları kapatır.';
  return others === 0 ? 'Bu cihaz dışında açık oturum yok.' : `Bu cihaz dışında ${others} açık oturum var.`;
}

export function SecurityTiles({ otherSessions }: { otherSessions: number | undefined }) {
  const context = useAppContext();
  const { container, router } = context;
  const { busy, run } = useAccountAction();

  const askPassword = () =>
    ask(context, {
      title: 'Şifre değiştir',
      message:
        'Apple ya da Google ile kayıt olduysan önce Güvenlik bölümündeki "Şifremi bilmiyorum" ile bir şifre belirle.',
      answers: [
        {
          label: 'Şu anki şifre',
          isPassword: true,
          autoComplete: 'current-password',
          validator: presentError('Şu anki şifreni yaz.'),
        },
        { label: 'Yeni şifre', isPassword: true, autoComplete: 'new-password', validator: passwordError },
      ],
      label: 'Kaydet',
      // The texts arrive in the order of `answers`, current password first. Reordering the fields
      // without these parameters would send the two passwords swapped.
      send: (current = '', next = '') =>
        changeAccount(container, (settings, token) => settings.changePassword(token, current, next)),
      onDone: (outcome) => showSaveSuccess(context, outcome),
    });
  // The text that the change resolves to is what `run` shows as success.
  const closeOthers = () =>
    void run(() => changeAccount(container, (settings, token) => settings.revokeOtherSessions(token)));

  // Only a known zero disables the last tile. With an undefined count there may still be sessions
  // to close, so it stays open to a tap unless a request is running.
  return (
    <>
      <ListTile
        icon={password}
        title="Şifre değiştir"
        subtitle="Değişince diğer cihazlardaki oturumların kapanır."
        onTap={() => void askPassword()}
      />
      <ListTile
        icon={lockReset}
        title="Şifremi bilmiyorum"
        subtitle="E-postana gelen kodla yeni şifre belirle."
        onTap={() => void router.push('/m/sifre-sifirla')}
      />
      <ListTile
        icon={devices}
        title="Diğer cihazlardan çık"
        subtitle={sessionsText(otherSessions)}
        enabled={otherSessions !== 0 && !busy}
        onTap={closeOthers}
      />
    </>
  );
}
