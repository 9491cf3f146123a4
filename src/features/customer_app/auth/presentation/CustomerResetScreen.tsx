import { useTextController } from '~/ui/form/useTextController';
import { MailedCodeForm } from './MailedCodeForm';
import { NewPasswordField } from './NewPasswordField';

/** Sets a new password, for those who have forgotten theirs or never had one. */
export function CustomerResetScreen() {
  const password = useTextController();
  return (
    <MailedCodeForm
      title="Şifremi unuttum"
      label="Şifreyi değiştir"
      notice="Bu adrese kayıtlı bir hesap varsa 6 haneli kod gönderdik. Şifre değişince açık bütün oturumların kapanır."
      requestCode={(accounts, email) => accounts.forgotPassword(email)}
      signIn={(accounts, email, code) => accounts.resetPassword(email, code, password.text)}
    >
      <NewPasswordField controller={password} label="Yeni şifre" />
    </MailedCodeForm>
  );
}
