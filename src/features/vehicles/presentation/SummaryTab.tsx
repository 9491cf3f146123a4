import { Parts } from '~/core/widgets/Parts';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { FieldOperations } from './FieldOperations';
import { OwnerCard } from './OwnerCard';
import { ServiceState } from './ServiceState';
import { VehicleExtraDetailsCard } from './VehicleExtraDetailsCard';
import { VehicleFacts } from './VehicleFacts';
import { VehiclePlate } from './VehiclePlate';

export function SummaryTab({ vehicle }: { vehicle: Vehicle }) {
  return (
    <Parts>
      <VehiclePlate vehicle={vehicle} />
      <VehicleFacts vehicle={vehicle} />
      <FieldOperations vehicleId={vehicle.id} />
      <VehicleExtraDetailsCard vehicle={vehicle} />
      <OwnerCard customerId={vehicle.customerId} />
      <ServiceState vehicleId={vehicle.id} />
    </Parts>
  );
}
