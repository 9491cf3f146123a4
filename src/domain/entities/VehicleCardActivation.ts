import type { CardShare } from './CardShare';
import type { VehicleCard } from './VehicleCard';

/** A vehicle's card, with what can be sent of it. */
export interface VehicleCardActivation {
  readonly card: VehicleCard;
  readonly share: CardShare;
}
