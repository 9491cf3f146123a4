/*
 * Joins the fill button and its status line to one controller and runs the steps of a press in
 * order: consent, loading the recognition code, then the recognition itself. The controller holds
 * the outcome, which the status line shows. Nothing is rendered unless the current business has
 * photo recognition available.
 */
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useSave } from '~/ui/saving/useSave';
import { ensureVehicleAiConsent } from '../ensureVehicleAiConsent';
import type { VehiclePhotoFillController } from '../VehiclePhotoFillController';
import { PhotoFillButton } from './PhotoFillButton';
import { PhotoFillStatus } from './PhotoFillStatus';

interface PhotoFillProps {
  controller: VehiclePhotoFillController;
  vehicleKind: string;
  /** Hears of the plate that was written into the form. */
  onPlate?: (plate: string) => void;
  enabled: boolean;
}

/** Reads a vehicle's details from a photo. Takes no room where vehicles are not recognised. */
export function PhotoFill({ controller, vehicleKind, onPlate = () => {}, enabled }: PhotoFillProps) {
  const context = useAppContext();
  const business = useWatch(currentBusinessProvider);
  // Covers the whole press, including the time the consent dialog is open, so a second press
  // cannot start another run.
  const { saving: asking, save: once } = useSave();
  if (!business?.vehiclePhotoRecognitionAvailable) return null;

  const fill = async () => {
    // Its code is large, and many vehicles are typed.
    const loading = import('../VehicleRecognitionFlow').catch(() => undefined);
    // The import is already under way while the member reads the dialog. Its failure was turned
    // into undefined, so leaving here causes no unhandled rejection. The page may have closed
    // during the wait, hence the second check.
    if (!(await ensureVehicleAiConsent(context)) || !context.mounted) return;
    const run = async (kind?: string) => {
      const loaded = await loading;
      // Thrown inside run, so that a failed download reaches the controller like any other failed
      // recognition.
      if (!loaded) throw new VehicleRecognitionException('offline');
      return context.container.read(loaded.vehicleRecognitionFlowProvider).run(kind);
    };
    await controller.run({ run }, onPlate, vehicleKind);
  };
  return (
    <>
      <PhotoFillButton
        controller={controller}
        onPressed={enabled && !asking ? () => void once(fill, { changesData: false }) : undefined}
      />
      <PhotoFillStatus controller={controller} enabled={enabled} />
    </>
  );
}
