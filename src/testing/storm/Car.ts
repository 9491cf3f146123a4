import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { Fields, Table, Wanted } from './Ledger';
import type { Page } from './Page';

/** A car at the gate, with what the member types about it and what is to come of it. */
export interface Car {
  readonly plate: string;
  readonly phone?: string;
  readonly name?: string;
  complaint: string;
  readonly order: Wanted;
  /** The vehicle and its customer, where they are new. */
  others: readonly Wanted[];
  /** The account of the member who takes it in. */
  readonly member: number;
  /** How often somebody had signed in when the app said that it keeps the car: the end of a session takes it away. */
  keptAfter?: number;
}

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
    return come({ plate }, { vehicle_id: id, customer_id });
  }
  const plate = `34 STR ${100 + page.day.nextNumber()}`;
  const vehicle = { plate_normalized: PlateFormatter.normalize(plate) };
  if (dice.chance(0.3)) {
    const { id: customer_id, phone } = dice.pick(world.customers.filter((customer) => customer.phone));
    const others = [want('vehicles', { ...vehicle, customer_id })];
    return come({ plate, phone: `${phone}` }, { vehicle_id: vehicle, customer_id }, others);
  }
  const phone = dice.chance(0.7) ? page.phoneNumber() : undefined;
  const name = phone ? undefined : page.text('Sahibi');
  const customer: Fields = phone ? { phone } : { full_name: `${name}` };
  const others = [
    want('customers', { ...customer, created_by: member }),
    want('vehicles', { ...vehicle, customer_id: customer }),
  ];
  return come({ plate, phone, name }, { vehicle_id: vehicle, customer_id: customer }, others);
}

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
  car.others = [];
}
