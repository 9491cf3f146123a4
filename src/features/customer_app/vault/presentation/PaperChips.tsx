import { useController, useWatch } from '~/core/container';
import { GarageVehicle } from '~/domain/entities/GarageVehicle';
import type { VaultKind } from '~/domain/entities/VaultState';
import { Chip } from '~/ui/Chip';
import { Text } from '~/ui/Text';
import { garageProvider } from '../../garage/garageProviders';
import type { NewPaper } from '../NewPaper';
import classes from './vault.module.css';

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
      <div className={classes.choices}>
        {kinds.map(({ key, label }) => (
          <Chip
            key={key}
            label={label}
            selected={key === kind}
            enabled={enabled}
            onTap={() => paper.change({ kind: key })}
          />
        ))}
      </div>
      {vehicles.length > 0 && (
        <>
          <Text weight={700}>Aracı (isteğe bağlı)</Text>
          <div className={classes.choices}>
            {vehicles.map((vehicle) => (
              <Chip
                key={vehicle.id}
                label={GarageVehicle.title(vehicle)}
                selected={vehicle.id === vehicleId}
                enabled={enabled}
                onTap={() => paper.change({ vehicleId: vehicle.id === vehicleId ? undefined : vehicle.id })}
              />
            ))}
          </div>
        </>
      )}
    </>
  );
}
