import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';

/** The workshop's public page, and what customers ask for there. */
export interface MarketplaceRepository {
  /** None for a workshop without such a page. */
  getProfile(): Promise<MarketplaceProfile | undefined>;
  getAppointmentRequests(): Promise<AppointmentRequestItem[]>;
}
