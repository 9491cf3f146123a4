/*
 * Puts the summary of a vehicle together from sections, in two groups within OneByOne. Plate,
 * facts and field operations come in the first; the second holds, among others, the owner and the
 * service state, which load their own data from an id.
 */
import { useWatch } from '~/core/container';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleCardSection } from '~/features/cards/presentation/VehicleCardSection';
import { cardProgramEnabledProvider } from '~/features/providers/cards';
import { OneByOne } from '~/ui/OneByOne';
import { Parts } from '~/ui/Parts';
import { FieldOperations } from './FieldOperations';
import { OwnerCard } from './OwnerCard';
import { ServiceState } from './ServiceState';
import { VehicleExtraDetailsCard } from './VehicleExtraDetailsCard';
import { VehicleFacts } from './VehicleFacts';
import { VehiclePlate } from './VehiclePlate';

export function SummaryTab({ vehicle }: { vehicle: Vehicle }) {
  // Decides whether the card section is mounted at all, so nothing in it runs for a business
  // without the program.
  const hasCards = useWatch(cardProgramEnabledProvider);
  return (
    <OneByOne>
      <Parts>
        <VehiclePlate vehicle={vehicle} />
        <VehicleFacts vehicle={vehicle} />
        <FieldOperations vehicleId={vehicle.id} />
      </Parts>
      <Parts>
        <VehicleExtraDetailsCard vehicle={vehicle} />
        {hasCards && <VehicleCardSection vehicleId={vehicle.id} />}
        <OwnerCard customerId={vehicle.customerId} />
        <ServiceState vehicleId={vehicle.id} />
      </Parts>
    </OneByOne>
  );
}
