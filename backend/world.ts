import { cards } from './seeds/cards.ts';
import { catalog } from './seeds/catalog.ts';
import { customers } from './seeds/customers.ts';
import { hardware } from './seeds/hardware.ts';
import { legalTexts } from './seeds/legal.ts';
import { orderRecords } from './seeds/orderRecords.ts';
import { orders } from './seeds/orders.ts';
import { people } from './seeds/people.ts';
import { releases } from './seeds/releases.ts';
import { reminders } from './seeds/reminders.ts';
import { rewards } from './seeds/rewards.ts';
import { sharedHistory } from './seeds/sharedHistory.ts';
import { shifts } from './seeds/shifts.ts';
import { vehicles } from './seeds/vehicles.ts';
import { workshop } from './seeds/workshop.ts';

/** A record as it travels: the keys and values of the API's JSON. */
export type Row = { id: number } & Record<string, unknown>;

export interface ReceivedRequest {
  readonly method: string;
  /** Path and query, as sent. */
  readonly path: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: unknown;
}

/**
 * Everything the stand-in backend knows: one demo workshop and customer, a seed file per area. A test may look into it
 * and change it at any time.
 */
export function demoWorld() {
  const { serviceOrders } = orders();
  return {
    ...people(),
    ...legalTexts(),
    ...customers(),
    ...vehicles(),
    serviceOrders,
    ...orderRecords(serviceOrders),
    ...reminders(),
    ...sharedHistory(),
    ...workshop(),
    ...shifts(),
    ...cards(),
    ...hardware(),
    ...rewards(),
    ...releases(),
    ...catalog(),
    /** Whose bearer token is which, by user id. */
    tokens: new Map<string, number>(),
    /** What was asked of the backend, in order. */
    requests: [] as ReceivedRequest[],
    /** First answers by idempotency key. */
    replies: new Map<string, { sent: string; status: number; body: unknown; recordId?: unknown }>(),
  };
}

export type World = ReturnType<typeof demoWorld>;

let lastId = 10_000;

export const nextId = (): number => ++lastId;

export const find = (rows: readonly Row[], id: unknown): Row | undefined =>
  rows.find((row) => String(row.id) === String(id));
