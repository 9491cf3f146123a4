/*
 * Asks for confirmation, deletes the vehicle through the page's own `save`, and then leaves the
 * page with a message. A refusal keeps the page open and shows the reason.
 */
import type { AppContext, LayerHandle } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { Saver } from '~/ui/saving/Saver';
import { showAppSnack } from '~/ui/showAppSnack';
import { showVehicleDeleteDialog } from './showVehicleDeleteDialog';

interface VehiclePage {
  readonly page: LayerHandle<unknown>;
  readonly save: Saver['save'];
}

/** Deletes the vehicle once its plate has been typed, and leaves `page`, its file. */
export async function confirmAndDeleteVehicle(
  context: AppContext,
  { id, plateDisplay }: Vehicle,
  { page, save }: VehiclePage,
): Promise<void> {
  const confirmed = await showVehicleDeleteDialog(context, plateDisplay);
  // The page may have gone while the dialog was open, in which case nothing is deleted even if the
  // user confirmed.
  if (!confirmed || !context.mounted) return;
  await save(() => context.container.read(vehicleRepositoryProvider).deleteVehicle(id), {
    failed: (error) => `Araç silinemedi: ${errorText(error)}`,
    // Leaving belongs here and not after the `save` call, so that a failed deletion does not close
    // the page.
    onSaved: () => {
      page.leave('/vehicles');
      showAppSnack(context, `${plateDisplay} silindi.`, 'success');
    },
  });
}
