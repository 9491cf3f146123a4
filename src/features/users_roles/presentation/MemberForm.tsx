/*
 * Edits the name, phone and role of a member. The fields start from the member as handed in;
 * submitting passes them to `useMemberChange`, with role fields only if another role was chosen.
 * The roles on offer include the one held now, even where the signed-in member could not assign
 * it.
 */
import call from 'icon:call';
import person from 'icon:person';
import { useState } from 'react';
import { useLayer } from '~/core/router';
import type { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { User } from '~/domain/entities/User';
import { userRoleFromKey } from '~/domain/enums/UserRole';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { offeredRoles } from '../offeredRoles';
import { RoleField } from './RoleField';
import classes from './staff.module.css';
import { useMemberChange } from './useMemberChange';
import { useRoleDirectory } from './useRoles';

/** The content of a sheet in which a member of staff is renamed or gets another role. */
export function MemberForm({ member, directory }: { member: User; directory: RoleDirectory }) {
  const { close } = useLayer();
  const form = useForm();
  const fullName = useTextController(member.fullName);
  const phone = useTextController(member.phone);
  const present = User.roleKeyOrName(member);
  // A role that cannot be assigned is put in front of the others, so the field has an entry for
  // its starting value.
  const roles = offeredRoles(useRoleDirectory(directory), member);
  const [roleKey, setRoleKey] = useState(present);
  const { saving, change } = useMemberChange(member);

  const submit = () => {
    // Without a new choice this is `false`, and spreading `false` adds nothing: the change then
    // carries only name and phone. Going from 'employee' to 'custom:1' adds all three role fields,
    // the label being looked up among the offered roles.
    const role = roleKey !== present && {
      role: userRoleFromKey(roleKey),
      roleKey,
      roleLabel: roles.find(({ key }) => key === roleKey)?.label,
    };
    // `close` is handed over and not called here, so the sheet does not shut on submitting alone.
    change({ fullName: fullName.text.trim(), phone: phone.text.trim(), ...role }, close);
  };

  return (
    <AppSheetBody title="Kullanıcıyı Düzenle" busy={saving}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <TextField controller={fullName} label="Ad Soyad" icon={person} autoCapitalize="words" />
        <TextField controller={phone} label="Telefon" icon={call} inputMode="tel" />
        <RoleField roles={roles} value={roleKey} onChanged={setRoleKey} />
        <Button wide type="submit">
          Kaydet
        </Button>
      </Form>
    </AppSheetBody>
  );
}
