import type { Row } from './Row.ts';
import { bookings } from './seeds/bookings.ts';
import { boosts } from './seeds/boosts.ts';
import { cards } from './seeds/cards.ts';
import { catalog } from './seeds/catalog.ts';
import { closures } from './seeds/closures.ts';
import { customerAccounts } from './seeds/customerAccounts.ts';
import { customerNotifications } from './seeds/customerNotifications.ts';
import { customerQuotes } from './seeds/customerQuotes.ts';
import { customers } from './seeds/customers.ts';
import { dashboard } from './seeds/dashboard.ts';
import { directory } from './seeds/directory.ts';
import { garage } from './seeds/garage.ts';
import { hardware } from './seeds/hardware.ts';
import { jobPool } from './seeds/jobPool.ts';
import { legalTexts } from './seeds/legal.ts';
import { loginSecurity } from './seeds/loginSecurity.ts';
import { loyalty } from './seeds/loyalty.ts';
import { notifications } from './seeds/notifications.ts';
import { orderRecords } from './seeds/orderRecords.ts';
import { orders } from './seeds/orders.ts';
import { partRequests } from './seeds/partRequests.ts';
import { people } from './seeds/people.ts';
import { push } from './seeds/push.ts';
import { quoteRequests } from './seeds/quoteRequests.ts';
import { recognition } from './seeds/recognition.ts';
import { referrals } from './seeds/referrals.ts';
import { releases } from './seeds/releases.ts';
import { reminders } from './seeds/reminders.ts';
import { reviews } from './seeds/reviews.ts';
import { rewards } from './seeds/rewards.ts';
import { roles } from './seeds/roles.ts';
import { sharedHistory } from './seeds/sharedHistory.ts';
import { shifts } from './seeds/shifts.ts';
import { showcase } from './seeds/showcase.ts';
import { suppliers } from './seeds/suppliers.ts';
import { supportChats } from './seeds/supportChats.ts';
import { supportRequests } from './seeds/supportRequests.ts';
import { papers } from './seeds/vault.ts';
import { vehicles } from './seeds/vehicles.ts';
import { workshop } from './seeds/workshop.ts';
import { workTools } from './seeds/workTools.ts';

interface ReceivedRequest {
  readonly method: string;
  /** Path and query, as sent. */
  readonly path: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: unknown;
}

interface Reply {
  readonly status: 201;
  readonly body: { readonly data?: { readonly id?: unknown } };
}

/**
 * Everything the stand-in backend knows: one demo workshop and customer, a seed file per area. A test may look into it
 * and change it at any time.
 */
export function demoWorld() {
  const { serviceOrders } = orders();
  const asked = customerQuotes();
  const requests = quoteRequests(asked);
  const pages = showcase();
  return {
    ...people(),
    ...legalTexts(),
    ...customers(),
    ...vehicles(),
    serviceOrders,
    ...orderRecords(serviceOrders),
    ...recognition(),
    ...reminders(),
    ...sharedHistory(),
    ...workshop(),
    ...shifts(),
    ...cards(),
    ...hardware(),
    ...suppliers(),
    ...closures(),
    ...bookings(),
    ...roles(),
    ...loginSecurity(),
    ...supportChats(),
    ...supportRequests(),
    ...rewards(),
    ...loyalty(),
    ...reviews(),
    ...boosts(),
    ...referrals(),
    ...releases(),
    ...catalog(),
    ...dashboard(),
    ...pages,
    /** By workshop, with whatever has been written there. */
    showcases: new Map<number, Partial<typeof pages.showcase>>([[1, pages.showcase]]),
    ...notifications(serviceOrders, requests),
    ...push(),
    ...requests,
    ...jobPool(),
    ...directory(),
    ...customerAccounts(),
    ...customerNotifications(),
    ...garage(serviceOrders),
    ...papers(),
    ...asked,
    ...workTools(),
    ...partRequests(),
    /** Whose bearer token is which, by user id. */
    tokens: new Map<string, number>(),
    /** What was asked of the backend, in order. */
    requests: [] as ReceivedRequest[],
    /** By idempotency key what was sent, and what came of it: nothing if it was refused. */
    replies: new Map<string, { sent: string; reply: Promise<Reply | undefined> }>(),
  };
}

export type World = ReturnType<typeof demoWorld>;

/** The names of its lists of records. */
export type Table = keyof { [Name in keyof World as World[Name] extends Row[] ? Name : never]: unknown };

let lastId = 10_000;

export const nextId = (): number => ++lastId;

export const find = (rows: readonly Row[], id: unknown): Row | undefined =>
  rows.find((row) => String(row.id) === String(id));

/** What goes with a record: whatever names it under this key. */
const HANGS_BY: { readonly [name in Table]?: string } = {
  users: 'user_id',
  vehicles: 'vehicle_id',
  serviceOrders: 'service_order_id',
  customerAccounts: 'account_id',
  garage: 'garage_id',
};

/** Deletes a record with all that hangs on it, such as a vehicle with its reminders, its orders and their photos. */
export function remove(world: World, table: Table, id: number): void {
  const tables = world as unknown as Record<string, Row[]>;
  tables[table] = tables[table]!.filter((row) => row.id !== id);
  const key = HANGS_BY[table];
  if (!key) return;
  for (const [name, rows] of Object.entries(tables)) {
    const hanging = Array.isArray(rows) ? rows.filter((row) => row[key] === id) : [];
    if (hanging.length === 0) continue;
    if (name in HANGS_BY) for (const row of hanging) remove(world, name as Table, row.id);
    else tables[name] = rows.filter((row) => !hanging.includes(row));
  }
}
