/*
 * Signs staff in by e-mail or phone and password, and offers the ways to a forgotten password, to
 * joining by code and to the customer side. The outer component deals with going back and with a
 * notice left by the auth controller; the inner form holds the typed texts and starts the attempt.
 * `LoginForm` gives `signIn` no follow-up, so the change of page after success is not made here.
 * Refusals of an attempt are told by `useSignIn`, which takes them out of the same state that the
 * notice comes from.
 */
import lock from 'icon:lock';
import { useEffect, useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext, useBackGuard } from '~/core/router';
import { customerModeEnabledProvider } from '~/features/customer_app/app_mode/customerModeEnabledProvider';
import { switchToCustomer } from '~/features/customer_app/app_mode/switchToCustomer';
import { openBusinessSignup } from '~/features/customer_app/business_application/openBusinessSignup';
import { ObscureButton } from '~/shared/widgets/ObscureButton';
import { AppBar } from '~/ui/AppBar';
import { BrandHero } from '~/ui/BrandHero';
import { BrandWordmark } from '~/ui/BrandWordmark';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { BrandPage, TAGLINE } from './BrandPage';
import { LoginNameField } from './LoginNameField';
import classes from './LoginScreen.module.css';
import { takeAuthError } from './takeAuthError';
import { useSignIn } from './useSignIn';

/** Where staff sign in. */
export function LoginScreen() {
  const context = useAppContext();
  const { container, router } = context;
  const customerMode = useWatch(customerModeEnabledProvider);
  // Shared by the arrow in the app bar and the back guard, so that both lead to the same place.
  const toCustomerAccount = () => router.go('/m/hesap');
  // With customer mode on, going back opens the customer account instead of whatever page came
  // before.
  useBackGuard(!customerMode, toCustomerAccount);
  // Tells what went wrong before this page opened, such as an expired session. `takeAuthError`
  // removes the error as it reads it, so a further run of the effect finds nothing and shows no
  // second notice.
  useEffect(() => {
    const notice = takeAuthError(container);
    if (notice) showAppSnack(context, notice, 'warning');
  }, [container, context]);

  return (
    <BrandPage
      appBar={customerMode && <AppBar transparent onBack={toCustomerAccount} backKey="login-back-to-customer" />}
    >
      <div className={classes.column}>
        <div className={classes.brand}>
          <BrandHero size={240} />
          <BrandWordmark size={30} />
          <p>{TAGLINE}</p>
        </div>
        <p className={classes.why} data-key="login-why">
          İşletmenizin araç, müşteri ve iş kayıtları yalnız size ve ekibinize açık olduğu için giriş gerekir.
        </p>
        <Card padding={20}>
          <LoginForm customerMode={customerMode} />
        </Card>
      </div>
    </BrandPage>
  );
}

/**
 * Customer mode adds two buttons here, the business application and the way back to the customer
 * side. Joining by invite code is offered in either mode.
 */
function LoginForm({ customerMode }: { customerMode: boolean }) {
  const context = useAppContext();
  const { router } = context;
  const form = useForm();
  const loginName = useTextController();
  const password = useTextController();
  // Shared by the field and the button at its end: the button flips it and the field follows. The
  // password starts out hidden.
  const [obscure, setObscure] = useState(true);
  const { busy, signIn } = useSignIn('Giriş başarısız.');

  // Both texts go out exactly as typed. Trimming the password would change it: "ravelo123 " and
  // "ravelo123" are different passwords.
  const submit = () => void signIn((auth) => auth.login(loginName.text, password.text));
  const toForgotPassword = () => router.push('/forgot-password', { extra: loginName.text.trim() || undefined });

  // The password rule refuses only an empty field and does not trim, so a single space passes and
  // is left to the server to judge. No minimum length is asked here, unlike where passwords are
  // set.
  return (
    <Form form={form} onSubmit={submit} submitsOnEnter className={classes.form}>
      <div className={classes.fields}>
        <LoginNameField controller={loginName} large />
        <TextField
          controller={password}
          label="Şifre"
          icon={lock}
          large
          obscure={obscure}
          name="password"
          autoComplete="current-password"
          enterKeyHint="done"
          trailing={<ObscureButton obscure={obscure} onChanged={setObscure} />}
          validator={(text) => (text ? undefined : 'Şifre girin')}
        />
      </div>
      <Button variant="text" onPressed={toForgotPassword} dataKey="login-forgot-password">
        Şifremi unuttum
      </Button>
      <div className={classes.buttons}>
        <Button type="submit" busy={busy}>
          Giriş Yap
        </Button>
        {customerMode && (
          <Button variant="outlined" onPressed={() => openBusinessSignup(context)} dataKey="login-new-business">
            Yeni İşletme Kaydı Oluştur
          </Button>
        )}
      </div>
      <div className={classes.links}>
        <Button variant="text" onPressed={() => router.push('/join')} dataKey="login-staff-join">
          Personel misiniz? Davet koduyla katılın
        </Button>
        {customerMode && (
          <Button variant="text" onPressed={() => switchToCustomer(context)} dataKey="login-customer">
            Araç sahibi misiniz? Usta bulmaya dönün
          </Button>
        )}
      </div>
    </Form>
  );
}
