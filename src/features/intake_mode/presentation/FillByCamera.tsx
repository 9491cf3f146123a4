import { useAppContext } from '~/core/router';
import type { IntakeOrder } from '../GuidedIntake';
import { IntakeModeFlow } from '../IntakeModeFlow';
import { IntakeCameraButton } from './IntakeCameraButton';
import { useIntakeCamera } from './useIntakeCamera';

interface FillByCameraProps {
  order: IntakeOrder;
  enabled?: boolean;
  /** The order has its checklist now. */
  onSaved: () => void;
}

/** Fills the checklist of an order while somebody walks round its vehicle. */
export function FillByCamera({ order: { id, vehicleId }, enabled = true, onSaved }: FillByCameraProps) {
  const context = useAppContext();
  const camera = useIntakeCamera();
  if (!camera) return null;

  const open = () => camera.open(() => IntakeModeFlow.openForOrder(context, { id, vehicleId }), onSaved);
  return (
    <IntakeCameraButton label="Kabul modu: fotoğrafla doldur" enabled={enabled && !camera.isOpen} onPressed={open} />
  );
}
