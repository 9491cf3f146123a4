import type { ServiceOrder } from '../entities/ServiceOrder';

export interface BoardVisibilityRepository {
  /** Keeps an order off the screen in the waiting room, or not. Gives what the server has made of it. */
  setHidden(order: ServiceOrder, hidden: boolean): Promise<boolean>;
}
