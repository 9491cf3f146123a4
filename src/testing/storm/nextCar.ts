/*
 * Chooses the next car and enters in the ledger the records that should come of it. About 40 in
 * 100 are known cars, 18 are new cars of known customers, and 42 are new together with their
 * customer. Every car goes into the day's list, which keeps a known one from being chosen twice.
 */
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { Table } from '../../../backend/world';
import type { Car } from './Car';
import type { Fields, Wanted } from './Ledger';
import type { Page } from './Page';

/** One that the workshop knows, or a new one, with a customer whom it may know. */
export function nextCar(page: Page): Car {
  const { dice, world, ledger, member, cars } = page.day;
  const complaint = page.text('Ses');
  const want = (table: Table, fields: Fields) => ledger.want({ table, fields });
  const come = (typed: Pick<Car, 'plate' | 'phone' | 'name'>, place: Fields, others: readonly Wanted[] = []): Car => {
    const order = want('serviceOrders', { customer_complaint: complaint, ...place });
    const car = { ...typed, complaint, member, order, others };
    cars.push(car);
    return car;
  };

  if (dice.chance(0.4)) {
    const isNext = (plate: string) => !cars.some((car) => car.plate === plate);
    const known = world.vehicles.filter((vehicle) => vehicle.customer_id && isNext(vehicle.plate_display));
    const { id, plate_display: plate, customer_id } = dice.pick(known);
    // Nothing but the order is to be made here, so others stays empty, and registerElsewhere
    // passes over such a car.
    return come({ plate }, { vehicle_id: id, customer_id });
  }
  // A next number of 7 gives 34 STR 107.
  const plate = `34 STR ${100 + page.day.nextNumber()}`;
  const vehicle = { plate_normalized: PlateFormatter.normalize(plate) };
  if (dice.chance(0.3)) {
    const { id: customer_id, phone } = dice.pick(world.customers.filter((customer) => customer.phone));
    const others = [want('vehicles', { ...vehicle, customer_id })];
    // The new vehicle has no id yet, so the order refers to it by its fields.
    return come({ plate, phone: `${phone}` }, { vehicle_id: vehicle, customer_id }, others);
  }
  const phone = dice.chance(0.7) ? page.phoneNumber() : undefined;
  // The customer has either a phone or a name, and is expected under the one given.
  const name = phone ? undefined : page.text('Sahibi');
  const customer: Fields = phone ? { phone } : { full_name: `${name}` };
  const others = [
    want('customers', { ...customer, created_by: member }),
    want('vehicles', { ...vehicle, customer_id: customer }),
  ];
  return come({ plate, phone, name }, { vehicle_id: vehicle, customer_id: customer }, others);
}
