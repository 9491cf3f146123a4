import { useState } from 'react';
import type { CustomerAccountRepository } from '~/domain/repositories/CustomerAccountRepository';
import { signInIfRefused } from '~/features/auth/signInIfRefused';
import { useTextController } from '~/ui/form/useTextController';
import { MailedCodeForm } from './MailedCodeForm';
import { NewPasswordField } from './NewPasswordField';

interface PasswordReset {
  readonly accounts: CustomerAccountRepository;
  readonly email: string;
  readonly code: string;
  readonly password: string;
}

/** Sets a new password, for those who have forgotten theirs or never had one. */
export function CustomerResetScreen() {
  const password = useTextController();
  const [reset] = useState(() =>
    signInIfRefused(
      ({ accounts, email, code, password }: PasswordReset) => accounts.resetPassword(email, code, password),
      ({ accounts, email, password }) => accounts.login(email, password),
    ),
  );
  return (
    <MailedCodeForm
      title="Şifremi unuttum"
      label="Şifreyi değiştir"
      notice="Bu adrese kayıtlı bir hesap varsa 6 haneli kod gönderdik. Şifre değişince açık bütün oturumların kapanır."
      requestCode={(accounts, email) => accounts.forgotPassword(email)}
      signIn={(accounts, email, code) => reset({ accounts, email, code, password: password.text })}
    >
      <NewPasswordField controller={password} label="Yeni şifre" />
    </MailedCodeForm>
  );
}
