import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { showAppSheet } from '~/ui/showAppSheet';
import { CardCodeForm } from './CardCodeForm';
import { ShareResult } from './ShareResult';

interface CardActivateSheetProps {
  vehicleId: string;
  /** The vehicle's present card, when another is to take its place. */
  reissueCardId?: string;
}

/** Binds a blank card to the vehicle, then helps to send it to the customer. */
export function showCardActivateSheet(
  context: AppContext,
  vehicleId: string,
  { reissueCardId }: { reissueCardId?: string } = {},
): Promise<VehicleCardActivation | undefined> {
  return showAppSheet(context, <CardActivateSheet vehicleId={vehicleId} reissueCardId={reissueCardId} />);
}

function CardActivateSheet({ vehicleId, reissueCardId }: CardActivateSheetProps) {
  const { close } = useLayer<VehicleCardActivation>();
  const [activation, setActivation] = useState<VehicleCardActivation>();
  const end = () => close(activation);
  return (
    <AppSheetBody title={reissueCardId ? 'Kartı yeniden ver' : 'Bakım kartı ver'} onClose={end}>
      {activation ? (
        <ShareResult activation={activation} onDone={end} />
      ) : (
        <CardCodeForm vehicleId={vehicleId} reissueCardId={reissueCardId} onBound={setActivation} />
      )}
    </AppSheetBody>
  );
}
