import type { ReactNode } from 'react';
import { useAppContext } from '~/core/router';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import type { CustomerSession } from '~/domain/entities/CustomerSession';
import type { CustomerAccountRepository } from '~/domain/repositories/CustomerAccountRepository';
import { AccountForm } from '~/features/customer_app/account_forms/AccountForm';
import { CodeField } from '~/features/customer_app/account_forms/CodeField';
import { EmailField } from '~/features/customer_app/account_forms/EmailField';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { useMailedCode } from '~/features/customer_app/account_forms/useMailedCode';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { showAppSnack } from '~/ui/showAppSnack';
import { finishCustomerAuth } from '../finishCustomerAuth';
import { CodeActions } from './CodeActions';

interface MailedCodeFormProps {
  title: string;
  /** Of the button that signs in. */
  label: string;
  /** What to know once the code is on its way. */
  notice: string;
  requestCode: (accounts: CustomerAccountRepository, email: string) => Promise<void>;
  signIn: (accounts: CustomerAccountRepository, email: string, code: string) => Promise<CustomerSession>;
  /** What is asked for beside the code. */
  children?: ReactNode;
}

/** Signs somebody in who can read the e-mails of an account. */
export function MailedCodeForm({ title, label, notice, requestCode, signIn, children }: MailedCodeFormProps) {
  const context = useAppContext();
  const { container } = context;
  const email = useTextController();
  const code = useTextController();
  const [sentTo, setSentTo] = useMailedCode(email);
  const { busy, error, setError, send } = useAccountRequest();
  const accounts = container.read(customerAccountRepositoryProvider);

  const request = () => requestCode(accounts, email.text.trim());
  const enter = async () => {
    const session = await signIn(accounts, email.text.trim(), code.text.trim());
    await container.read(customerSessionProvider.controller).signIn(session);
  };
  const submit = () =>
    void (sentTo ? send(enter, () => finishCustomerAuth(context)) : send(request, () => setSentTo(email.text)));
  const resend = () =>
    void send(request, () => showAppSnack(context, 'Yeni kod istendi. Gelen kutunu kontrol et.', 'info'));
  const changeEmail = () => {
    setSentTo(undefined);
    setError(undefined);
    code.text = '';
  };

  return (
    <AccountForm title={title} onSubmit={submit} submitsOnEnter>
      <EmailField controller={email} enabled={!sentTo && !busy} />
      {sentTo && (
        <>
          <p>{notice}</p>
          <CodeField controller={code} />
          {children}
        </>
      )}
      <ErrorLine text={error} />
      <Button type="submit" busy={busy}>
        {sentTo ? label : 'Kod gönder'}
      </Button>
      {sentTo && <CodeActions busy={busy} onResend={resend} onChangeEmail={changeEmail} />}
    </AccountForm>
  );
}
