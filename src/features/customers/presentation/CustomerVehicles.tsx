/*
 * Lists the vehicles handed in by the parent, each as a card with its plate and title that opens
 * the vehicle's own page when tapped. It loads nothing itself, and leaves adding a vehicle to the
 * parent's callback.
 */
import add from 'icon:add';
import chevronRight from 'icon:chevron_right';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { path } from '~/core/utils/path';
import { Vehicle } from '~/domain/entities/Vehicle';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { VirtualList } from '~/ui/VirtualList';
import classes from './CustomerDetailScreen.module.css';

interface CustomerVehiclesProps {
  /**
   * Shown in the order given. The ids serve as list keys, so they have to be unique. An empty
   * array brings up the sentence that no vehicle is registered, so pass one when loading is over,
   * not before.
   */
  vehicles: readonly Vehicle[];
  /** Without it there is no button to add one. */
  onAdd?: () => void;
}

export function CustomerVehicles({ vehicles, onAdd }: CustomerVehiclesProps) {
  const router = useRouter();
  return (
    <section>
      <div className={classes.heading}>
        <h2>Araçları</h2>
        {onAdd && (
          <Button variant="text" icon={add} onPressed={onAdd}>
            Araç Ekle
          </Button>
        )}
      </div>
      {vehicles.length === 0 && <Card padding={16}>Bu müşteriye kayıtlı araç yok.</Card>}
      <VirtualList items={vehicles} keyOf={({ id }) => id} itemHeight={64}>
        {(vehicle) => (
          <Card onTap={() => void router.push(path`/vehicles/${vehicle.id}`)}>
            <div className={classes.vehicle}>
              <PlateWidget plate={vehicle.plateDisplay} size={13} />
              <b>{Vehicle.title(vehicle)}</b>
              <Icon path={chevronRight} color={rvTokens.textMuted} />
            </div>
          </Card>
        )}
      </VirtualList>
    </section>
  );
}
