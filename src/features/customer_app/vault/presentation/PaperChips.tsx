import { useController, useWatch } from '~/core/container';
import { GarageVehicle } from '~/domain/entities/GarageVehicle';
import type { VaultKind } from '~/domain/entities/VaultState';
import { Chip } from '~/ui/Chip';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { garageProvider } from '../../garage/garageProviders';
import type { NewPaper } from '../NewPaper';

interface PaperChipsProps {
  paper: NewPaper;
  kinds: readonly VaultKind[];
  enabled: boolean;
}

/** What a paper is, and of which vehicle. */
export function PaperChips({ paper, kinds, enabled }: PaperChipsProps) {
  const { kind, vehicleId } = useController(paper);
  const { value: vehicles = [] } = useWatch(garageProvider);
  return (
    <>
      <Text weight={700}>Belgenin türü</Text>
      <Row>
        {kinds.map(({ key, label }) => (
          <Chip
            key={key}
            label={label}
            selected={key === kind}
            enabled={enabled}
            onTap={() => paper.change({ kind: key })}
          />
        ))}
      </Row>
      {vehicles.length > 0 && (
        <>
          <Text weight={700}>Aracı (isteğe bağlı)</Text>
          <Row>
            {vehicles.map((vehicle) => (
              <Chip
                key={vehicle.id}
                label={GarageVehicle.title(vehicle)}
                selected={vehicle.id === vehicleId}
                enabled={enabled}
                onTap={() => paper.change({ vehicleId: vehicle.id === vehicleId ? undefined : vehicle.id })}
              />
            ))}
          </Row>
        </>
      )}
    </>
  );
}
