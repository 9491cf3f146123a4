import { find } from '../../../backend/world';
import type { Day } from './Day';

/** A colleague moves the order that the member has in hand to one of these statuses. */
export function moveElsewhere(day: Day, orderId: string, statuses: readonly string[]): void {
  const { dice, world, ledger } = day;
  const status = dice.pick(statuses);
  day.meet('colleague', `moves order ${orderId} to ${status}`);
  ledger.colleagueWrites('serviceOrders', find(world.serviceOrders, orderId)!, 'status', status);
}
