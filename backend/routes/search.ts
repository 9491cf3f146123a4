/*
 * Searches vehicles, customers and orders of the workshop with one text, read as a plate, as words
 * and as a phone number. Vehicles are matched first, since orders are found through them or by
 * their exact number.
 */
import { searchForm } from '../../src/core/utils/searchForm.ts';
import { api, can, data, member, own, query } from '../api.ts';
import { text } from '../fields.ts';
import { normalizedPlate, vehicleName } from '../seeds/vehicles.ts';
import { find } from '../world.ts';
import { digits } from './auth.ts';

const MOST = 20;

/**
 * Null and undefined become an empty text instead of the words "null" and "undefined".
 */
const lower = (value: unknown) => searchForm(String(value ?? ''));

/** One text for everything that the workshop keeps: a plate, a name, a phone, the number of an order. */
export const search = api().get('/search', member(), (c) => {
  const { q } = query(c, { q: text });
  const { world } = c.var;
  const [plate, words, number] = [normalizedPlate(q), lower(q.trim()), digits(q)];
  const isNumber = /^\d+$/.test(q.trim());
  const seesPhones = can(c, 'customers.phone');

  // A single digit would turn up in a great many plates, so it matches no vehicle and can only be
  // an order number. An empty plate is skipped, as every text includes it.
  const vehicles = own(c, world.vehicles).filter(
    (vehicle) =>
      !(isNumber && q.trim().length === 1) &&
      ((plate && vehicle.plate_normalized.includes(plate)) || lower(vehicleName(vehicle)).includes(words)),
  );
  // Phones are searched only for members who may see them and from 3 digits on. The 0 in front
  // lets 0532 find a number kept as 532.
  const customers = own(c, world.customers).filter(
    ({ full_name, phone }) =>
      lower(full_name).includes(words) || (seesPhones && number.length > 2 && `0${digits(phone)}`.includes(number)),
  );
  // Uses the vehicles before they are cut to 20, so orders of later ones are found too. The number
  // has to be exact: 12 doesn't find order 120.
  const orders = own(c, world.serviceOrders).filter(
    ({ id, vehicle_id }) => (isNumber && String(id) === q.trim()) || vehicles.some((row) => row.id === vehicle_id),
  );
  // Orders are reversed before the cut, which keeps the last 20 in store, not the first.
  return data(c, {
    vehicles: vehicles
      .slice(0, MOST)
      .map((vehicle) => ({ id: vehicle.id, plate: vehicle.plate_display, title: vehicleName(vehicle) })),
    customers: customers.slice(0, MOST).map(({ id, full_name, phone }) => ({ id, name: full_name, phone })),
    orders: orders
      .toReversed()
      .slice(0, MOST)
      .map(({ id, status, vehicle_id, intake_at }) => ({
        id,
        plate: find(world.vehicles, vehicle_id)?.plate_display,
        status,
        created_at: intake_at,
      })),
  });
});
