import { MailedCodeForm } from './MailedCodeForm';

export function CustomerCodeLoginScreen() {
  return (
    <MailedCodeForm
      title="Kodla giriş"
      label="Giriş yap"
      notice="Bu adrese kayıtlı bir hesap varsa 6 haneli kod gönderdik."
      requestCode={(accounts, email) => accounts.requestLoginCode(email)}
      signIn={(accounts, email, code) => accounts.loginWithCode(email, code)}
    />
  );
}
