import { bumpDataVersion } from '~/core/data/dataVersion';
import type { AppContext, LayerHandle } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { showVehicleDeleteDialog } from './showVehicleDeleteDialog';

/** Deletes the vehicle once its plate has been typed, and leaves `page`, its file. */
export async function confirmAndDeleteVehicle(
  context: AppContext,
  page: LayerHandle<unknown>,
  { id, plateDisplay }: Vehicle,
): Promise<void> {
  const confirmed = await showVehicleDeleteDialog(context, plateDisplay);
  if (!confirmed || !context.mounted) return;
  try {
    await context.container.read(vehicleRepositoryProvider).deleteVehicle(id);
  } catch (error) {
    showAppSnack(context, `Araç silinemedi: ${errorText(error)}`, 'error');
    return;
  }
  bumpDataVersion(context);
  if (!context.mounted) return;
  page.leave('/vehicles');
  showAppSnack(context, `${plateDisplay} silindi.`, 'success');
}
