/*
 * Edits an existing role or makes a new one, depending on whether a role is passed in. The typed
 * name, the limit and the ticks are held here; the permissions shown are worked out on each render
 * from the role as first opened plus the ticks. Submitting goes either to changeRole or to the
 * creation helper, and presets, reset and deletion use the same run function, so they share one
 * busy state and one failure line.
 */
import { useState } from 'react';
import { useContainer, useController } from '~/core/container';
import { useKnown } from '~/core/data/useKnown';
import { SignalColor } from '~/core/theme/SignalColor';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { RoleRow } from '~/domain/entities/RoleRow';
import { useIsOwner } from '~/features/auth/useIsOwner';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useCreation } from '~/ui/form/useCreation';
import { useTextController } from '~/ui/form/useTextController';
import { OneByOne } from '~/ui/OneByOne';
import { reveal } from '~/ui/reveal';
import { TextField } from '~/ui/TextField';
import { changeRole, type Ticks, type TypedRole, typedIn, withTicks } from '../changeRole';
import { deleteRole } from '../deleteRole';
import { parseDiscountLimit } from '../discountLimit';
import { newRole } from '../newRole';
import { PermissionList } from './PermissionList';
import classes from './roles.module.css';
import { useRoleChange } from './useRoleChange';

interface RoleFormProps {
  directory: RoleDirectory;
  /** The one to edit; none for a new one of the workshop's own. */
  role?: RoleRow;
}

export function RoleForm({ directory, role }: RoleFormProps) {
  const container = useContainer();
  const form = useForm();
  const isOwner = useIsOwner();
  // The list of roles loads anew below the form.
  const [opened] = useState(role);
  const name = useTextController(role?.label);
  // No limit gives an empty field, while a limit of 0 gives "0", so the two stay distinct.
  const limit = useTextController(String(role?.discountLimitPercent ?? ''));
  // Holds only the permissions touched on this page, each with its last state. Laid over the
  // opened role's list, it adds or removes just those keys: opened with A and B, ticks of B off
  // and C on give A and C.
  const [ticks, setTicks] = useState<Ticks>(new Map());
  // Reads the controllers at the moment of the call, so it returns what is typed then and not what
  // was there at the last render.
  const entered = (): TypedRole => ({ name: name.text, discountLimitPercent: parseDiscountLimit(limit.text) });
  // Based on the role as now passed in, unlike opened, which keeps the value of the first render.
  // For a new role there is nothing to compare with.
  const known = useKnown(role && [typedIn(role)], entered);
  // Without what no group lists any more: nobody could take it off.
  const permissions = RoleDirectory.ordered(directory, withTicks(opened?.permissions ?? [], ticks));
  // Rebuilt from the ordered list on each render, so a tick at once affects the check of a custom
  // role, the list itself and whether the limit field is shown.
  const selected = new Set(permissions);
  // Kept across submits of the same form: if the reply to the first one is lost, a second submit
  // corrects the role already made and does not add another.
  const creation = useCreation(newRole);
  const { saving, failure, run } = useRoleChange();
  const roles = container.read(rolesRepositoryProvider);
  // Subscribes to the name, so the problem below is worked out again while the user types; reading
  // name.text alone would not cause a render.
  const typedName = useController(name);
  // A built-in role has no name field and skips this check. For a custom or new one, any problem
  // found is shown above the save button and disables it.
  const problem = role?.system
    ? undefined
    : RoleDirectory.customRoleProblem(directory, isOwner, { name: typedName, selected });

  const submit = () => {
    // Both are needed for an edit; without them the input is treated as a new role.
    if (opened && known) {
      const changes = { ...entered(), ticks };
      // Hands over the ticks themselves rather than the finished list, next to the role they were
      // made on and the known values.
      run(() => changeRole(container, opened, known, changes), 'Yetkiler kaydedildi.');
    } else {
      // The name here is the typed text and hides the controller of the same name outside this
      // block.
      const { name, discountLimitPercent } = entered();
      run(() => creation.save({ name, rights: { permissions, discountLimitPercent } }), 'Rol oluşturuldu.');
    }
  };

  return (
    <Form form={form} onSubmit={submit}>
      <OneByOne>
        <p className={classes.intro}>
          {isOwner
            ? "Patron'un yetkileri değişmez. Yaptığınız değişiklik bu roldeki herkese uygulanır."
            : 'Yalnız kendinizde olan yetkileri, sizden düşük bir role verebilirsiniz.'}
        </p>
        {!role?.system && (
          <TextField
            controller={name}
            label="Rol adı"
            hint="ör. Kasiyer, Parça sorumlusu"
            autoCapitalize="sentences"
            maxLength={60}
            dataKey="role-name"
          />
        )}
        {isOwner && role?.system && (
          <div className={classes.presets}>
            {directory.presets
              .filter((preset) => preset.role === role.key)
              .map(({ key, label }) => (
                <Button
                  key={key}
                  variant="outlined"
                  enabled={!saving}
                  onPressed={() => run(() => roles.applyPreset(key), `Şablon uygulandı: ${label}.`)}
                >
                  {label}
                </Button>
              ))}
          </div>
        )}
        <PermissionList
          groups={directory.groups}
          grantable={RoleDirectory.grantable(directory, isOwner)}
          selected={selected}
          enabled={!saving}
          onTicked={(key, isTicked) => setTicks((earlier) => new Map(earlier).set(key, isTicked))}
        />
        {selected.has('discount.apply') && (
          <TextField
            controller={limit}
            label="İndirim üst sınırı (%)"
            hint="Boş: sınır yok"
            number={numbers.whole}
            dataKey="role-discount-limit"
          />
        )}
        <ErrorLine text={problem} />
        <ErrorLine ref={reveal} text={failure} />
        <Button type="submit" busy={saving} enabled={!problem} dataKey="role-save">
          {role ? 'Kaydet' : 'Rolü oluştur'}
        </Button>
        {role?.system && role.customized && (
          <Button
            variant="text"
            enabled={!saving}
            onPressed={() => run(() => roles.resetSystem(role.key), `${role.label} varsayılana döndü.`)}
          >
            Varsayılana dön
          </Button>
        )}
        {role && !role.system && (
          <Button
            variant="text"
            color={SignalColor.red}
            enabled={!saving && role.memberCount < 1}
            onPressed={() => run(() => deleteRole(container, role), 'Rol silindi.')}
            dataKey="role-delete"
          >
            {role.memberCount < 1
              ? 'Rolü sil'
              : `Bu rolde ${role.memberCount} kişi var; silmek için önce rollerini değiştirin`}
          </Button>
        )}
      </OneByOne>
    </Form>
  );
}
