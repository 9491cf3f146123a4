/*
 * Collects name, e-mail, phone and role and sends them as an invitation. Submitting checks the
 * entries first and shows a problem in the form; only then does the request go out through
 * `inviteByEmailProvider`. Success shows the server's message and closes the sheet, while a
 * failure leaves it open with what was typed.
 */
import alternateEmail from 'icon:alternate_email';
import call from 'icon:call';
import person from 'icon:person';
import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { inviteByEmailProvider } from '../inviteByEmailProvider';
import { roleDirectoryProvider } from '../roleDirectoryProvider';
import { staffInviteEmailError } from '../staffInviteEmailError';
import { RoleField } from './RoleField';
import classes from './staff.module.css';
import { useRoleDirectory } from './useRoles';

/** The content of a sheet that invites somebody to the staff by e-mail. */
export function InviteForm({ directory }: { directory: RoleDirectory }) {
  const context = useAppContext();
  const { container } = context;
  // The directory that was passed in goes through `useRoleDirectory`, and the roles are derived
  // again on each render, whereas the chosen key below is kept as state.
  const roles = RoleDirectory.assignable(useRoleDirectory(directory));
  const { close } = useLayer();
  const form = useForm();
  const fullName = useTextController();
  const email = useTextController();
  const phone = useTextController();
  // Worked out once, when the form first appears: 'employee' if it may be assigned, otherwise the
  // first role, otherwise an empty key. With only 'custom:1' on offer, that is chosen. Later
  // changes of the directory do not move the choice.
  const [roleKey, setRoleKey] = useState(() => (roles.find(({ key }) => key === 'employee') ?? roles[0])?.key ?? '');
  const [error, setError] = useState<string>();
  const { saving, save } = useSave();

  const submit = () => {
    // One problem at a time: the e-mail is looked at only once the name holds more than spaces.
    const problem = fullName.text.trim() ? staffInviteEmailError(email.text) : 'Personelin adını yazın.';
    // Set before the early return and also when there is no problem, so an older message
    // disappears as soon as the entries pass.
    setError(problem);
    if (problem) return;
    // The trimming above serves the check alone; the texts go on as they were typed.
    const invite = { fullName: fullName.text, email: email.text, phone: phone.text, roleKey };
    const send = () => container.read(inviteByEmailProvider)(invite);
    // The role directory is invalidated whichever way the request ends, so a further attempt after
    // a failure does not rest on the roles read before it.
    void save(() => send().finally(() => container.invalidate(roleDirectoryProvider)), {
      failed: errorText,
      // Runs only after success. The message goes to the context taken at render, and the sheet
      // closes after it.
      onSaved: ({ message }) => {
        showAppSnack(context, message, 'success', { dataKey: 'users-invite-result' });
        close();
      },
    });
  };

  return (
    <AppSheetBody title="Kullanıcı Davet Et" busy={saving}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <TextField controller={fullName} label="Ad Soyad" icon={person} autoCapitalize="words" />
        <TextField
          controller={email}
          label="E-posta"
          helper="Kullanıcı adı olur; davet buraya gider."
          icon={alternateEmail}
          inputMode="email"
          autoCapitalize="none"
          suggestions={false}
          dataKey="users-invite-email"
        />
        <TextField controller={phone} label="Telefon" helper="İsteğe bağlı" icon={call} inputMode="tel" />
        <RoleField roles={roles} value={roleKey} onChanged={setRoleKey} />
        <Note dataKey="users-invite-note">
          Personelinize işletmenizin adı, rolü, kullanıcı adı (e-posta adresi) ve şifre belirleme bağlantısı içeren bir
          e-posta gider. Şifresini kendisi belirler.
        </Note>
        <ErrorLine text={error} dataKey="users-invite-error" />
        <Button wide type="submit">
          Davet Gönder
        </Button>
      </Form>
    </AppSheetBody>
  );
}
