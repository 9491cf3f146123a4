/*
 * Gathers a new member of staff's details and the workshop's invite code in one form and hands
 * them to `joinAsStaff` through `signIn`. Each text lives in its own controller, which the
 * validators check as typed, while `submit` builds a tidied copy for sending. If the attempt
 * yields true, `welcome` runs and leads to the dashboard; otherwise `signIn` reports the error
 * kept by the auth controller or, without one, the fallback given here.
 */
import call from 'icon:call';
import groupAdd from 'icon:group_add';
import key from 'icon:key';
import lock from 'icon:lock';
import mail from 'icon:mail';
import person from 'icon:person';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { isEmail } from '~/core/utils/isEmail';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { customerModeEnabledProvider } from '~/features/customer_app/app_mode/customerModeEnabledProvider';
import { openBusinessSignup } from '~/features/customer_app/business_application/openBusinessSignup';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { ProgressRing } from '~/ui/ProgressRing';
import { Scaffold } from '~/ui/Scaffold';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { joinAsStaff } from '../joinAsStaff';
import classes from './accountForm.module.css';
import { useSignIn } from './useSignIn';

/**
 * Returns undefined when the text may pass, or else the message to show. Blank text, such as two
 * spaces, is caught first and gets its own wording, so `isEmail` sees only text with something in
 * it, as typed and with any spaces around it.
 */
function checkEmail(text: string): string | undefined {
  if (!text.trim()) return 'E-posta girin';
  return isEmail(text) ? undefined : 'Geçerli e-posta girin';
}

/** Opens an account for a new member of staff and joins the workshop that sent the invite code. */
export function JoinBusinessScreen() {
  const context = useAppContext();
  const { container, router } = context;
  // Decides only whether the link to the business application is drawn; joining by code works the
  // same either way.
  const customerMode = useWatch(customerModeEnabledProvider);
  const form = useForm();
  const fullName = useTextController();
  const phone = useTextController();
  const email = useTextController();
  const password = useTextController();
  const inviteCode = useTextController();
  // The words are a fallback: `signIn` first takes the error that the auth controller keeps in its
  // state, and uses these when there is none.
  const { busy, signIn } = useSignIn('Katılım başarısız.');

  const submit = () => {
    // Spaces around a pasted value would be sent along, so they are cut off, and the code is put
    // in capitals: " a3k7m2 " goes out as "A3K7M2". The password stays as typed, because a space
    // can be part of it.
    const person = {
      fullName: fullName.text.trim(),
      phone: phone.text.trim(),
      email: email.text.trim(),
      password: password.text,
      inviteCode: inviteCode.text.trim().toUpperCase(),
    };
    // `signIn` counts a false result as a failure, so `welcome` runs only after true. `welcome` is
    // declared further down, which works because `submit` is called after this render has finished
    // and the constant has its value by then.
    void signIn(() => joinAsStaff(container, person), welcome);
  };
  // Handed to `signIn` as what follows success, so there is a signed-in user by the time the mode
  // changes and the dashboard opens.
  const welcome = () => {
    // The promise of `set` is not awaited: the greeting and the dashboard do not wait until it
    // settles.
    void container.read(appModeProvider.controller).set('business');
    showAppSnack(context, 'İşletmeye katıldınız. Hoş geldiniz!', 'info');
    router.go('/dashboard');
  };

  // While `busy`, the button is disabled and a ring stands in place of its icon. The password
  // field also serves people who already have an account, as its helper says; its rule counts raw
  // characters, spaces included, so five are refused and six pass.
  return (
    <Scaffold title="Personel Katılımı" contentWidth={460}>
      <Form form={form} onSubmit={submit}>
        <p className={classes.intro}>Patronunuzun size verdiği davet koduyla işletme hesabına bağlanın.</p>
        <TextField
          controller={fullName}
          label="Ad Soyad *"
          icon={person}
          name="full_name"
          autoComplete="name"
          autoCapitalize="words"
          validator={atLeast(3, 'Ad soyad girin')}
        />
        <TextField
          controller={phone}
          label="Telefon *"
          icon={call}
          inputMode="tel"
          name="phone"
          autoComplete="tel"
          validator={atLeast(10, 'Geçerli telefon girin')}
        />
        <TextField
          controller={email}
          label="E-posta *"
          helper="Şifre sıfırlama için gerekli"
          icon={mail}
          inputMode="email"
          name="email"
          autoComplete="email"
          autoCapitalize="none"
          validator={checkEmail}
        />
        <TextField
          controller={password}
          label="Şifre *"
          helper="Hesabınız varsa onun şifresini yazın"
          icon={lock}
          obscure
          name="password"
          autoComplete="new-password"
          validator={(text) => (text.length < 6 ? 'En az 6 karakterli şifre girin' : undefined)}
        />
        <TextField
          controller={inviteCode}
          label="Davet Kodu *"
          hint="Örn: İC-A3K7M2"
          icon={key}
          autoCapitalize="characters"
          suggestions={false}
          validator={atLeast(6, 'Davet kodunu girin')}
        />
        <div className={classes.buttons}>
          <Button
            type="submit"
            icon={busy ? <ProgressRing size={20} stroke={2.5} color="var(--rv-ink)" /> : groupAdd}
            enabled={!busy}
            dataKey="join-submit"
          >
            İşletmeye Katıl
          </Button>
          {customerMode && (
            <Button variant="text" onPressed={() => openBusinessSignup(context)} dataKey="join-business-signup">
              İşletme sahibi misiniz? Kayıt olun
            </Button>
          )}
        </div>
      </Form>
    </Scaffold>
  );
}
