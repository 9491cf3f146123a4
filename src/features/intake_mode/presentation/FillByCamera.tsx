import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { GuidedIntake, type IntakeOrder } from '../GuidedIntake';
import { guidedIntakesProvider } from '../guidedIntakesProvider';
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
  const place = GuidedIntake.placeOfOrder(id);
  const begun = useWatch(guidedIntakesProvider).findLast((intake) => intake.place === place && !intake.sending);
  if (!camera) return null;

  const open = () => camera.open(() => IntakeModeFlow.openForOrder(context, { id, vehicleId }), onSaved);
  // What the phone has ended, or could not send, is found nowhere else.
  const waiting = begun?.session.shots.filter(({ uploadedPhotoId }) => !uploadedPhotoId).length;
  const label = waiting ? `Kabul modu: ${waiting} fotoğraf bekliyor` : 'Kabul modu: fotoğrafla doldur';
  return <IntakeCameraButton label={label} enabled={enabled && !camera.isOpen} onPressed={open} />;
}
