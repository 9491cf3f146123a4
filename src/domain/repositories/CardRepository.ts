import type { CardCredits } from '~/domain/entities/CardCredits';
import type { CardShippingAddress } from '~/domain/entities/CardShippingAddress';
import type { VehicleCard } from '~/domain/entities/VehicleCard';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import type { CreateOptions } from './CreateOptions';

/** The cards that the workshop gives its customers. A code may be typed or come from a scanned link. */
export interface CardRepository {
  lookup(code: string): Promise<VehicleCard>;
  /** Binds a blank card to a vehicle. */
  activate(code: string, vehicleId: string, options?: CreateOptions): Promise<VehicleCardActivation>;
  /** Puts a blank card in the place of a vehicle's present one. */
  reissue(cardId: string, newCode: string, options?: CreateOptions): Promise<VehicleCardActivation>;
  /** Takes the vehicle's card out of use. */
  revoke(vehicleId: string, cardId: string, reason: string): Promise<void>;
  /** None when the vehicle has no card. */
  vehicleCard(vehicleId: string): Promise<VehicleCardActivation | undefined>;
  getCredits(): Promise<CardCredits>;
  requestShipment(quantity: number, address: CardShippingAddress, options?: CreateOptions): Promise<void>;
  /** Confirms that a shipment has arrived. */
  markReceived(batchId: string): Promise<void>;
}
