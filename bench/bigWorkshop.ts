import { defineConfig } from 'vite';
import { dayIn, isClosed } from '../backend/figures.ts';
import type { Row } from '../backend/Row.ts';
import { orderRecords } from '../backend/seeds/orderRecords.ts';
import { normalizedPlate } from '../backend/seeds/vehicles.ts';
import { demoWorld, type World } from '../backend/world.ts';
import { backendPlugin } from '../scripts/backendPlugin.ts';

const ORDERS = 23_000;
const OPEN_ORDERS = 289;
const VEHICLES = 8_000;
const CUSTOMERS = 6_000;

/** Other lists that are long by then. */
const LONG = {
  reminders: 500,
  appointmentRequests: 400,
  supplierOrders: 400,
  notifications: 400,
  referrals: 60,
  reviews: 300,
} as const;

/** A company with many vehicles, one of which is here every week. */
const FLEET = { customerId: 25, vehicles: 150, vanId: 25, vanOrders: 123 } as const;

/** Above all ids that the stand-in gives. */
const FIRST_ID = 1_000_000;
const DAY_MS = 86_400_000;
/** Between a record and its next copy. */
const DAYS_APART = 3;

const isTime = (text: string): boolean => /^\d{4}-\d\d-\d\dT/.test(text);

/** The same with all its times moved by so many days, and a few seconds: no two records share one. */
function daysBefore<T>(value: T, days: number): T {
  const moved = (_: string, held: unknown) =>
    typeof held === 'string' && isTime(held)
      ? new Date(Date.parse(held) - days * DAY_MS - days * 1_000).toISOString()
      : held;
  return JSON.parse(JSON.stringify(value), moved);
}

/** So many records: those that there are, and then the same again and again, each time from some days before. */
function repeated<T extends Row>(
  rows: readonly T[],
  count: number,
  change: (copy: T, i: number) => T = (copy) => copy,
) {
  return Array.from({ length: count }, (_, i) => {
    const round = Math.floor(i / rows.length);
    const row = rows[i % rows.length]!;
    return round === 0 ? row : change({ ...daysBefore(row, round * DAYS_APART), id: FIRST_ID + i }, i);
  });
}

/** Everybody has another name and another phone number. */
function grownCustomers({ customers }: World): World['customers'] {
  const names = customers.map(({ full_name }) => full_name.split(' '));
  return repeated(customers, CUSTOMERS, (customer, i) => {
    const [first] = names[i % names.length]!;
    const last = names[(i * 7 + Math.floor(i / names.length)) % names.length]!.at(-1);
    return { ...customer, full_name: `${first} ${last}`, phone: `0532${String(4_000_000 + i)}` };
  });
}

const LETTERS = 'ABCDEFGHJKLMNPRSTUVYZ';
const letter = (i: number): string => LETTERS[i % LETTERS.length]!;

function grownVehicles({ vehicles, customers }: World): World['vehicles'] {
  return repeated(vehicles, VEHICLES, (vehicle, i) => {
    const plate = `34 ${letter(i)}${letter(Math.floor(i / 21))}${letter(Math.floor(i / 441))} ${100 + (i % 900)}`;
    const customer_id = i < FLEET.vehicles ? FLEET.customerId : customers[i % customers.length]!.id;
    return { ...vehicle, plate_display: plate, plate_normalized: normalizedPlate(plate), customer_id };
  });
}

/** Those still open are spread over the last weeks, all others over years. */
function grownOrders({ serviceOrders, vehicles, customers }: World): World['serviceOrders'] {
  const owners = new Map(customers.map((customer) => [customer.id, customer]));
  const open = serviceOrders.filter((order) => !isClosed(order));
  const closed = serviceOrders.filter(isClosed);
  const visits = [...repeated(open, OPEN_ORDERS), ...repeated(closed, ORDERS - OPEN_ORDERS)];
  return visits.map((order, i) => {
    if (order.id < FIRST_ID) return order;
    const isVan = i % Math.floor(ORDERS / FLEET.vanOrders) === 0;
    const vehicle = vehicles[i % vehicles.length]!;
    const vehicle_id = isVan ? FLEET.vanId : vehicle.id;
    const customer_id = isVan ? FLEET.customerId : vehicle.customer_id;
    const owner = owners.get(Number(customer_id));
    const names = { owner_name: owner?.full_name ?? null, owner_phone: owner?.phone ?? null };
    return { ...order, ...names, id: FIRST_ID + i, vehicle_id, customer_id };
  });
}

/** The demo workshop as it might be after some years, with more to do than most. */
export function bigWorkshop(): World {
  const world = demoWorld();
  const tables = world as unknown as Record<string, Row[]>;
  for (const [name, count] of Object.entries(LONG)) tables[name] = repeated(tables[name]!, count);
  world.customers = grownCustomers(world);
  world.vehicles = grownVehicles(world);
  world.reminders = world.reminders.map((reminder, i) =>
    reminder.id < FIRST_ID
      ? reminder
      : { ...reminder, vehicle_id: world.vehicles[i * 7]!.id, due_date: dayIn((i % 60) - 30), is_active: true },
  );
  world.serviceOrders = grownOrders(world);
  return Object.assign(world, orderRecords(world.serviceOrders));
}

/** Serves the built app with it: `preview({ configFile: 'bench/bigWorkshop.ts' })`. */
export default defineConfig({ plugins: [backendPlugin(bigWorkshop())] });
