/*
 * A required form field for choosing a vehicle by plate and title. The list is watched, and a
 * chosen id that is not in it gets an entry of its own, which looks that vehicle up separately.
 */
import car from 'icon:directions_car';
import { useMemo } from 'react';
import { useWatch } from '~/core/container';
import { Vehicle } from '~/domain/entities/Vehicle';
import { vehicleProvider, vehiclesProvider } from '~/features/providers/vehicles';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { AppSelectField } from '~/ui/AppSelectField';
import { ComingField } from '~/ui/ComingField';
import { Text } from '~/ui/Text';

/** Worked out only of those that are drawn. */
const Label = ({ of }: { of: Vehicle }) => <Text maxLines={1}>{`${of.plateDisplay} — ${Vehicle.title(of)}`}</Text>;

/**
 * Returning undefined means the choice is valid; a text is the message to show.
 */
const check = (id: string | undefined) => (id ? undefined : 'Araç seçin');

interface OrderVehicleFieldProps {
  id?: string;
  onChanged: (id: string | undefined) => void;
}

/** Offers the workshop's vehicles, and the chosen one even when the list lacks it. */
export function OrderVehicleField({ id, onChanged }: OrderVehicleFieldProps) {
  const { value: vehicles, loading, error } = useWatch(vehiclesProvider());
  const items = useMemo(
    () => vehicles?.map((vehicle) => ({ value: vehicle.id, label: <Label of={vehicle} /> })) ?? [],
    [vehicles],
  );
  // A list that is already there stays in use during a reload or after a failed one, as loading
  // and error count only without it.
  if (!vehicles) return loading ? <ComingField label="Araç *" icon={car} /> : <ErrorRetry compact error={error} />;
  // With "9" chosen and "1" and "2" listed, the field gets three items, "9" first.
  const isMissing = id !== undefined && !items.some(({ value }) => value === id);
  return (
    <AppSelectField
      label="Araç *"
      icon={car}
      value={id}
      items={isMissing ? [{ value: id, label: <UnlistedVehicle id={id} /> }, ...items] : items}
      onChanged={onChanged}
      validator={check}
    />
  );
}

function UnlistedVehicle({ id }: { id: string }) {
  const { value: vehicle } = useWatch(vehicleProvider(id));
  return vehicle ? <Label of={vehicle} /> : 'Seçili araç';
}
