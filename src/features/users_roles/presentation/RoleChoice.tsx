/*
 * Asks in a dialog for which role an invitation code is wanted. A tap on a role closes the layer
 * with that row as its result.
 */
import { useLayer } from '~/core/router';
import type { RoleRow } from '~/domain/entities/RoleRow';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { ListTile } from '~/ui/ListTile';

/** Ends with the role that the new member is to have. */
export function RoleChoice({ roles }: { roles: readonly RoleRow[] }) {
  // Cancelling goes through dismiss and hands over no role, which the caller takes as a sign to
  // stop.
  const { close, dismiss } = useLayer<RoleRow>();
  return (
    <Dialog
      title="Hangi rol için davet kodu?"
      actions={
        <Button variant="text" onPressed={dismiss} dataKey="invite-role-cancel">
          Vazgeç
        </Button>
      }
    >
      {roles.map((role) => (
        <ListTile key={role.key} flush title={role.label} onTap={() => close(role)} />
      ))}
    </Dialog>
  );
}
