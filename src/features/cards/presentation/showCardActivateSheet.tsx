import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { showAppSheet } from '~/ui/showAppSheet';
import { CardCodeForm } from './CardCodeForm';
import { ShareResult } from './ShareResult';

interface CardActivateOptions {
  /** The vehicle's present card, when another is to take its place. */
  reissueCardId?: string;
  /** What the new one holds, where that is known. */
  scanned?: string;
}

interface CardActivateSheetProps extends CardActivateOptions {
  vehicleId: string;
}

/** Binds a blank card to the vehicle, then helps to send it to the customer. */
export function showCardActivateSheet(
  context: AppContext,
  vehicleId: string,
  options?: CardActivateOptions,
): Promise<VehicleCardActivation | undefined> {
  return showAppSheet(context, <CardActivateSheet vehicleId={vehicleId} {...options} />);
}

function CardActivateSheet(props: CardActivateSheetProps) {
  const { close } = useLayer<VehicleCardActivation>();
  const [activation, setActivation] = useState<VehicleCardActivation>();
  const end = () => close(activation);
  return (
    <AppSheetBody title={props.reissueCardId ? 'Kartı yeniden ver' : 'Bakım kartı ver'} onClose={end}>
      {activation ? (
        <ShareResult activation={activation} onDone={end} />
      ) : (
        <CardCodeForm {...props} onBound={setActivation} />
      )}
    </AppSheetBody>
  );
}
