/*
 * Lets a colleague register a new car first, under another customer, and turns the member's
 * expected order to that customer. Nothing happens for a car without other expected records, or if
 * its plate is already on record.
 */
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { Car } from './Car';
import type { Page } from './Page';

/** A colleague is faster with the same new car, has another customer for it, and perhaps its order. */
export function registerElsewhere(page: Page, car: Car): void {
  const { day } = page;
  const { dice, world, ledger } = day;
  const plate_normalized = PlateFormatter.normalize(car.plate);
  if (car.others.length === 0 || world.vehicles.some((row) => row.plate_normalized === plate_normalized)) return;
  day.meet('colleague', `registers ${car.plate}`);
  const { id } = ledger.colleagueMakes('customers', { full_name: 'Başkası', phone: page.phoneNumber() });
  const vehicle = { plate_normalized, plate_display: car.plate, customer_id: id };
  const { id: vehicle_id } = ledger.colleagueMakes('vehicles', vehicle);
  if (dice.chance(0.5)) ledger.colleagueMakes('serviceOrders', { vehicle_id, customer_id: id, status: 'received' });
  ledger.change(car.order, { customer_id: id });
  // With this emptied, a second call for the same car stops at the first condition.
  car.others = [];
}
