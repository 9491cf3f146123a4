import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { isTrue } from '~/core/utils/json';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { AccountForm } from '~/features/customer_app/account_forms/AccountForm';
import { CodeField } from '~/features/customer_app/account_forms/CodeField';
import { CurrentPasswordField } from '~/features/customer_app/account_forms/CurrentPasswordField';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { useMailedCode } from '~/features/customer_app/account_forms/useMailedCode';
import { goAfterCustomerSignIn } from '~/features/customer_app/business_application/goAfterCustomerSignIn';
import { businessSignupIntentProvider } from '~/features/customer_app/business_application/openBusinessSignup';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import type { PendingCredentials } from '../pendingCredentials';
import { CodeActions } from './CodeActions';

const TITLE = 'E-postanı doğrula';

/** Takes the code that shows that a new account's e-mail address is the owner's. */
export function CustomerVerifyScreen({ pending }: { pending?: PendingCredentials }) {
  const [email] = useMailedCode(undefined, pending?.email);
  return email ? <VerifyForm email={email} password={pending?.password} /> : <NothingPending />;
}

function NothingPending() {
  const { replace } = useLayer();
  return (
    <AccountForm title={TITLE}>
      <p>Doğrulamaya giriş ekranından devam edebilirsin.</p>
      <Button onPressed={() => replace('/m/giris')}>Giriş ekranına git</Button>
    </AccountForm>
  );
}

interface VerifyFormProps {
  email: string;
  /** None after the phone has ended the app: it is never kept. */
  password: string | undefined;
}

function VerifyForm({ email, password: typed }: VerifyFormProps) {
  const context = useAppContext();
  const { container } = context;
  const { replace } = useLayer();
  const code = useTextController();
  const password = useTextController(typed);
  const [info, setInfo] = useState<string>();
  const { busy, error, send } = useAccountRequest();
  const accounts = container.read(customerAccountRepositoryProvider);
  const intent = container.read(businessSignupIntentProvider.controller);
  // The code is read in another app, and a phone with little room ends this one meanwhile.
  useKeptForm('signup intent', {
    isDone: true,
    write: () => ({ asBusiness: intent.state }),
    restore({ asBusiness }) {
      intent.state = isTrue(asBusiness);
    },
  });

  const verify = async () => {
    const session = await accounts.verifyEmail(email, code.text.trim(), password.text);
    await container.read(customerSessionProvider.controller).signIn(session);
  };
  const resend = () => {
    setInfo(undefined);
    void send(
      () => accounts.resendVerification(email),
      () => setInfo('Yeni kod istendi. Gelen kutunu kontrol et.'),
    );
  };

  return (
    <AccountForm title={TITLE} onSubmit={() => void send(verify, () => goAfterCustomerSignIn(context))} submitsOnEnter>
      <p>{email} adresine 6 haneli bir kod gönderdik. Gelen kutunda yoksa istenmeyen klasörüne de bak.</p>
      <CodeField controller={code} />
      {typed === undefined && <CurrentPasswordField controller={password} />}
      <ErrorLine text={error} />
      {info && <p role="status">{info}</p>}
      <Button type="submit" busy={busy}>
        Doğrula
      </Button>
      <CodeActions busy={busy} onResend={resend} />
      <Button variant="text" enabled={!busy} onPressed={() => replace('/m/giris')}>
        Zaten hesabın var mı? Giriş yap
      </Button>
    </AccountForm>
  );
}
