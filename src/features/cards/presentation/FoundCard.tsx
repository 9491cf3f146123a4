/*
 * Sums up a looked-up card in one line: green when it is unassigned and can be bound, amber with
 * its status otherwise.
 */
import checkCircle from 'icon:check_circle';
import info from 'icon:info';
import { SignalColor } from '~/core/theme/SignalColor';
import { VehicleCard } from '~/domain/entities/VehicleCard';
import { Icon } from '~/ui/Icon';
import classes from './cards.module.css';

/** Says whether the card can be given to somebody. */
export function FoundCard({ card }: { card: VehicleCard }) {
  const { serial, statusLabel, plateDisplay } = card;
  const isBlank = VehicleCard.isUnassigned(card);
  // The plate is added only when the card has one: status S with plate P reads "S (P)", without a
  // plate just "S".
  const status = plateDisplay ? `${statusLabel} (${plateDisplay})` : statusLabel;
  return (
    <div className={classes.found} data-key="card-lookup">
      <Icon path={isBlank ? checkCircle : info} size={20} color={isBlank ? SignalColor.green : SignalColor.amber} />
      <span>{`${serial} · ${isBlank ? 'boş kart, bağlanabilir.' : status}`}</span>
    </div>
  );
}
