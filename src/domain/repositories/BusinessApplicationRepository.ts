import type { BusinessApplicationState } from '../entities/BusinessApplicationState';

/** A vehicle owner's way to a workshop's account. Everything is asked with the vehicle owner's token. */
export interface BusinessApplicationRepository {
  /** None while no applications are taken. */
  status(token: string): Promise<BusinessApplicationState | undefined>;
  /** Opens the workshop's side once, without its password. */
  panelTicket(token: string): Promise<string>;
}
