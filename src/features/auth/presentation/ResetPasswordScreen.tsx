/*
 * Swaps a form for a confirmation once the new password is accepted. The outer component holds
 * just that switch; the form holds the texts, checks them and sends them through `save`. It calls
 * the repository directly instead of going through `useSignIn`, so success signs nobody in and the
 * user goes on to the sign-in page.
 */
import lock from 'icon:lock';
import lockReset from 'icon:lock_reset';
import mail from 'icon:mail';
import markEmailUnread from 'icon:mark_email_unread';
import pin from 'icon:pin';
import { useState } from 'react';
import { useContainer } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { authRepositoryProvider } from '~/data/providers/authRepositoryProvider';
import { ObscureButton } from '~/shared/widgets/ObscureButton';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import classes from './accountForm.module.css';
import { PasswordUpdated } from './PasswordUpdated';

/** Takes the reset code and sets the new password. */
export function ResetPasswordScreen({ initialEmail }: { initialEmail?: string }) {
  // Turning true takes the form off the page, and with it the code and the passwords that were
  // typed.
  const [done, setDone] = useState(false);
  return (
    <Scaffold title="Yeni Şifre" contentWidth={460}>
      {done ? <PasswordUpdated /> : <ResetForm initialEmail={initialEmail} onDone={() => setDone(true)} />}
    </Scaffold>
  );
}

/**
 * `onDone` is called only after the server has accepted the change. Until then the form stays
 * mounted and keeps its texts, so a mistyped code can be corrected alone.
 */
function ResetForm({ initialEmail, onDone }: { initialEmail?: string; onDone: () => void }) {
  const container = useContainer();
  const form = useForm();
  // The address from the step before is a starting value that the user can still change.
  const email = useTextController(initialEmail);
  const code = useTextController();
  const password = useTextController();
  const confirmation = useTextController();
  // One switch for both password fields, though only the first carries the button, so they are
  // shown and hidden together.
  const [obscure, setObscure] = useState(true);
  const { saving: busy, save } = useSave();

  const submit = () => {
    // Address and code lose spaces picked up by pasting, while the password is sent to the letter.
    // The confirmation stays out, as it serves only to catch a typing mistake on this page.
    const wish = { email: email.text.trim(), code: code.text.trim(), password: password.text };
    // `errorText` turns the error into the words shown, so the user reads why it failed, and
    // `onDone` is skipped in that case.
    void save(() => container.read(authRepositoryProvider).resetPassword(wish), {
      changesData: false,
      failed: errorText,
      onSaved: onDone,
    });
  };

  // The address needs no more than an "@", which is enough to refuse a phone number. The code must
  // be exactly six digits, so "12345" is refused. The password needs eight characters, spaces
  // included: "yeni  12" has 4 + 2 + 2 and just passes. The confirmation is compared with the
  // password as it stands when the check runs, without trimming, so one extra space at the end
  // counts as a difference.
  return (
    <Form form={form} onSubmit={submit} submitsOnEnter>
      <p className={classes.intro}>
        E-postanıza gelen 6 haneli kodu ve yeni şifrenizi girin. Kod 15 dakika geçerlidir ve bir kez kullanılabilir.
      </p>
      <TextField
        controller={email}
        label="E-posta *"
        icon={mail}
        inputMode="email"
        name="email"
        autoComplete="email"
        autoCapitalize="none"
        validator={(text) => (text.includes('@') ? undefined : 'Geçerli e-posta girin')}
        dataKey="reset-email"
      />
      <TextField
        controller={code}
        label="6 haneli kod *"
        icon={pin}
        inputMode="numeric"
        name="code"
        autoComplete="one-time-code"
        maxLength={6}
        validator={(text) => (/^\d{6}$/.test(text.trim()) ? undefined : '6 haneli kodu girin')}
        dataKey="reset-code"
      />
      <TextField
        controller={password}
        label="Yeni şifre *"
        icon={lock}
        obscure={obscure}
        name="password"
        autoComplete="new-password"
        trailing={<ObscureButton obscure={obscure} onChanged={setObscure} />}
        validator={(text) => (text.length < 8 ? 'En az 8 karakterli şifre girin' : undefined)}
        dataKey="reset-password"
      />
      <TextField
        controller={confirmation}
        label="Yeni şifre (tekrar) *"
        icon={lockReset}
        obscure={obscure}
        name="password_confirmation"
        autoComplete="new-password"
        enterKeyHint="done"
        validator={(text) => (text === password.text ? undefined : 'Şifreler eşleşmiyor')}
        dataKey="reset-password-confirm"
      />
      <div className={classes.buttons}>
        <Button type="submit" busy={busy} dataKey="reset-submit">
          Şifreyi Güncelle
        </Button>
      </div>
      <div className={classes.pill}>
        <RvPill
          label="Kod gelmedi mi? Gereksiz klasörüne bakın"
          icon={markEmailUnread}
          color={rvTokens.textSecondary}
        />
      </div>
    </Form>
  );
}
