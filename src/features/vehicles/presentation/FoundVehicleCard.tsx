/*
 * Draws one found vehicle as a card that opens its page on a tap, with the status and date of its
 * last order if there is one. The vehicle carries just the id of its owner, so the name is watched
 * separately, and not before useStandsStill gives true.
 */
import person from 'icon:person';
import { memo } from 'react';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Vehicle } from '~/domain/entities/Vehicle';
import { customerProvider } from '~/features/providers/customers';
import { PlateHero } from '~/shared/widgets/PlateHero';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { PressableScale } from '~/ui/PressableScale';
import classes from './FoundVehicleCard.module.css';
import { useStandsStill } from './useStandsStill';

interface FoundVehicleCardProps {
  /**
   * memo compares by reference, so an unchanged vehicle has to come as the same object, or its
   * card is drawn again.
   */
  vehicle: Vehicle;
  /** Of its last visit, if there was one. */
  lastOrder?: ServiceOrder;
}

/** Drawn once, however often the long list around it is while it scrolls. */
export const FoundVehicleCard = memo(function FoundVehicleCard({ vehicle, lastOrder }: FoundVehicleCardProps) {
  const router = useRouter();
  // While this is false OwnerName is not mounted and the customer provider is not watched from
  // here, so a card that is gone before then has asked for no name.
  const still = useStandsStill();
  return (
    <PressableScale onTap={() => void router.push(path`/vehicles/${vehicle.id}`)}>
      <Card padding={14}>
        <RvSplitWrap>
          <PlateHero tag={PlateHero.vehicle(vehicle.id)}>
            <PlateWidget plate={vehicle.plateDisplay} size={15} />
          </PlateHero>
          {lastOrder && <StatusChip status={lastOrder.status} compact />}
        </RvSplitWrap>
        <b className={classes.title}>{Vehicle.title(vehicle)}</b>
        <div className={classes.below}>
          <span className={classes.owner}>
            <Icon path={person} size={16} />
            <span>{still ? <OwnerName id={vehicle.customerId} /> : '...'}</span>
          </span>
          {lastOrder && <span>Son ziyaret: {FormatUtils.date(lastOrder.intakeAt)}</span>}
        </div>
      </Card>
    </PressableScale>
  );
});

/**
 * A component of its own, because the card may leave out a component but may not call a hook
 * conditionally. The dots are the same as the card's own, so nothing jumps between waiting to ask
 * and waiting for the answer; they also stay for an owner without a value.
 */
function OwnerName({ id }: { id: string }) {
  const { value: owner } = useWatch(customerProvider(id));
  return owner?.fullName ?? '...';
}
