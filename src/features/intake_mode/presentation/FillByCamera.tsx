import photoCamera from 'icon:photo_camera';
import { useWatch } from '~/core/container';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { ensureVehicleAiConsent } from '~/features/vehicle_recognition/ensureVehicleAiConsent';
import { Button } from '~/ui/Button';
import type { IntakeOrder } from '../GuidedIntake';
import { IntakeModeFlow } from '../IntakeModeFlow';

interface FillByCameraProps {
  order: IntakeOrder;
  enabled?: boolean;
  /** The order has its checklist now. */
  onSaved: () => void;
}

/** Fills the checklist of an order while somebody walks round its vehicle. */
export function FillByCamera({ order: { id, vehicleId }, enabled = true, onSaved }: FillByCameraProps) {
  const context = useAppContext();
  const isOffered = useWatch(currentBusinessProvider, (business) => business?.vehiclePhotoRecognitionAvailable);
  const { saving: isOpen, save } = useSave();
  if (!isOffered) return null;

  const fill = async () =>
    (await ensureVehicleAiConsent(context)) && IntakeModeFlow.openForOrder(context, { id, vehicleId });
  const open = () =>
    save(fill, { changesData: false, failed: errorText, onSaved: (isFilled) => isFilled && onSaved() });
  return (
    <Button
      wide
      variant="outlined"
      icon={photoCamera}
      enabled={enabled && !isOpen}
      onPressed={open}
      dataKey="intake-kabul-mode"
    >
      Kabul modu: fotoğrafla doldur
    </Button>
  );
}
