import { useState } from 'react';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { useAppContext, useLayer } from '~/core/router';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { AccountForm } from '~/features/customer_app/account_forms/AccountForm';
import classes from '~/features/customer_app/account_forms/accountForm.module.css';
import { EmailField } from '~/features/customer_app/account_forms/EmailField';
import { presentError } from '~/features/customer_app/account_forms/fieldRules';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { businessSignupIntentProvider } from '~/features/customer_app/business_application/openBusinessSignup';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { ObscureButton } from '~/shared/widgets/ObscureButton';
import { Button } from '~/ui/Button';
import { Divider } from '~/ui/Divider';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { finishCustomerAuth } from '../finishCustomerAuth';
import type { PendingCredentials } from '../pendingCredentials';

/** Where vehicle owners sign in. */
export function CustomerSignInScreen() {
  const context = useAppContext();
  const { container, router } = context;
  const { replace } = useLayer();
  const email = useTextController();
  const password = useTextController();
  const [obscure, setObscure] = useState(true);
  const { busy, error, send } = useAccountRequest();
  const accounts = container.read(customerAccountRepositoryProvider);

  const signIn = async (credentials: PendingCredentials) => {
    const session = await accounts.login(credentials.email, credentials.password);
    await container.read(customerSessionProvider.controller).signIn(session);
    container.read(businessSignupIntentProvider.controller).state = false;
  };
  /** With a new code on its way. Should that fail, the next page can ask for another. */
  const confirmAddress = async (pending: PendingCredentials) => {
    await accounts.resendVerification(pending.email).catch((failure: unknown) => {
      if (!(failure instanceof CustomerApiException)) throw failure;
    });
    if (context.mounted) void router.push('/m/dogrula', { extra: pending });
  };
  const submit = () => {
    const credentials = { email: email.text.trim(), password: password.text };
    const request = () =>
      signIn(credentials).catch(async (failure: unknown) => {
        if (failure instanceof CustomerApiException && failure.unverified) await confirmAddress(credentials);
        throw failure;
      });
    void send(request, () => finishCustomerAuth(context));
  };

  return (
    <AccountForm title="Giriş yap" onSubmit={submit} submitsOnEnter>
      <p className={classes.lead}>Garajın, randevuların ve yorumların için müşteri hesabına gir.</p>
      <EmailField controller={email} />
      <TextField
        controller={password}
        label="Şifre"
        obscure={obscure}
        name="password"
        autoComplete="current-password"
        enterKeyHint="done"
        trailing={<ObscureButton obscure={obscure} onChanged={setObscure} />}
        validator={presentError()}
      />
      <ErrorLine text={error} />
      <Button type="submit" busy={busy}>
        Giriş yap
      </Button>
      <Button variant="outlined" onPressed={() => router.push('/m/kodla-giris')}>
        E-postama kod gönder
      </Button>
      <Button variant="text" onPressed={() => router.push('/m/sifre-sifirla')}>
        Şifremi unuttum
      </Button>
      <Divider />
      <Button variant="text" onPressed={() => replace('/m/kayit')}>
        Hesabın yok mu? Kayıt ol
      </Button>
    </AccountForm>
  );
}
