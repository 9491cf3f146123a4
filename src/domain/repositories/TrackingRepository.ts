import type { TrackingLink } from '~/domain/entities/TrackingLink';

export interface TrackingRepository {
  createTrackingLink(orderId: string): Promise<TrackingLink>;
  /** The link that the customer has stops working at once. */
  revokeTrackingLink(orderId: string): Promise<void>;
  /** Tells customers how busy the workshop is today; gives the state that the server now shows. */
  updateAvailability(availability: string): Promise<string>;
  /** The server does not tell it yet: always none. */
  getAvailability(): Promise<string | undefined>;
}
