/*
 * Asks for a login name, has the server send a reset code for it, and moves on to the reset page
 * once that has succeeded. Whoever already holds a code gets to the same page by the second
 * button, without a request. While the request runs, the field and that second button are
 * disabled, so the name stays as it was sent.
 */
import info from 'icon:info';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { authRepositoryProvider } from '~/data/providers/authRepositoryProvider';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import classes from './accountForm.module.css';
import { LoginNameField } from './LoginNameField';

/** Sends a reset code to staff who have forgotten their password. */
export function ForgotPasswordScreen({ initialLogin }: { initialLogin?: string }) {
  const context = useAppContext();
  const form = useForm();
  const loginName = useTextController(initialLogin);
  const { saving: busy, save } = useSave();

  const toReset = () => {
    const name = loginName.text.trim();
    return context.router.push('/reset-password', { extra: name.includes('@') ? name : undefined });
  };
  // The request is wrapped in a function, so that nothing is sent before save calls it. Navigation
  // hangs on onSaved: a failure leaves the member here, with the name still in the field for
  // another try.
  const submit = () => {
    const request = () => context.container.read(authRepositoryProvider).forgotPassword(loginName.text.trim());
    void save(request, { changesData: false, failed: errorText, onSaved: toReset });
  };

  return (
    <Scaffold title="Şifremi Unuttum" contentWidth={460}>
      <Form form={form} onSubmit={submit} submitsOnEnter>
        <p className={classes.intro}>
          Hesabınızın e-posta adresini ya da telefonunuzu yazın; e-posta adresinize 6 haneli bir sıfırlama kodu
          gönderelim.
        </p>
        <LoginNameField controller={loginName} enabled={!busy} dataKey="forgot-login" />
        <div className={classes.buttons}>
          <Button type="submit" busy={busy} dataKey="forgot-submit">
            Kod Gönder
          </Button>
          <Button variant="text" enabled={!busy} onPressed={toReset} dataKey="forgot-have-code">
            Kodum var, şifremi yenileyeceğim
          </Button>
        </div>
        <NoEmailHint />
      </Form>
    </Scaffold>
  );
}

/**
 * The code goes out by e-mail even when a phone number was typed, so an account without an address
 * needs this other way.
 */
function NoEmailHint() {
  return (
    <div className={classes.hint}>
      <Icon path={info} size={20} color={SignalColor.amber} />
      <p>
        Hesabınızda e-posta yok mu? İşletme sahibinizden şifre sıfırlatın: Personel ekranından "Şifre sıfırla" ile size
        geçici bir şifre verir.
      </p>
    </div>
  );
}
