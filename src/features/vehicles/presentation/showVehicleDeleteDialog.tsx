/*
 * Shows a dialog that asks for the plate before a vehicle may be deleted, and resolves to the
 * user's answer. The dialog runs as a layer of the router: confirming closes it with true, and
 * that value comes back from `router.show`.
 */
import { useController } from '~/core/container';
import { type AppContext, useLayer } from '~/core/router';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { TextField } from '~/ui/TextField';
import { vehicleDeleteConfirmMatches } from '../vehicleDeleteConfirmMatches';

/** Whether the user wants the vehicle gone, and has typed its plate to prove it. */
export async function showVehicleDeleteDialog({ router }: AppContext, plateDisplay: string): Promise<boolean> {
  // A layer that is closed without a value counts as a no.
  return (await router.show<boolean>(<VehicleDeleteDialog plateDisplay={plateDisplay} />)) ?? false;
}

function VehicleDeleteDialog({ plateDisplay }: { plateDisplay: string }) {
  const { close } = useLayer<boolean>();
  const typed = useTextController();
  // Worked out again as the text changes, and it alone enables the confirm button. Both sides are
  // normalized, so 34klm482 matches 34 KLM 482, while an empty field does not match.
  const matches = vehicleDeleteConfirmMatches(useController(typed), plateDisplay);
  return (
    <ConfirmDialog
      title="Aracı sil"
      dataKey="vehicle-delete-dialog"
      confirmLabel="Aracı sil"
      isDestructive
      canConfirm={matches}
      onConfirmed={() => close(true)}
      confirmKey="vehicle-delete-confirm"
    >
      <Stack gap={10}>
        <p>Araç ve bağlı kayıtları listelerden kalkar. Geri alınamaz.</p>
        <b>Silmeyi onaylamak için plakayı yazın: {plateDisplay}</b>
        <TextField
          controller={typed}
          label="Plaka"
          hint={plateDisplay}
          autoCapitalize="characters"
          suggestions={false}
          autoFocus
          dataKey="vehicle-delete-plate"
        />
      </Stack>
    </ConfirmDialog>
  );
}
