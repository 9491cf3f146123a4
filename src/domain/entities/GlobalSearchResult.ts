/*
 * Reads the reply to a search into three lists: vehicles, customers and orders. parseGlobalSearch
 * finds the object that holds them, and hits runs the matching reader over each list. A reader
 * returns undefined for an entry that lacks what it needs, which keeps that entry out without
 * losing its neighbours.
 */
import { filledText, isObject, type JsonObject, listOf, onlyObject } from '~/core/utils/json';
import { parseOrderStatus } from '~/domain/enums/parseOrderStatus';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { listedName } from './customerName';

export interface SearchVehicleHit {
  readonly id: string;
  readonly plate: string;
  readonly title?: string;
}

export interface SearchCustomerHit {
  readonly id: string;
  readonly name: string;
  readonly phone?: string;
}

export interface SearchOrderHit {
  readonly id: string;
  readonly plate?: string;
  readonly status?: ServiceOrderStatus;
  /** For a status that this version of the app does not know. */
  readonly statusLabel?: string;
}

/** What one text finds in the whole workshop, each kind in the server's order. */
export interface GlobalSearchResult {
  readonly vehicles: readonly SearchVehicleHit[];
  readonly customers: readonly SearchCustomerHit[];
  readonly orders: readonly SearchOrderHit[];
}

/**
 * The empty result is one shared object, so it must not be changed. isEmpty counts the hits
 * instead of comparing with it, because a readable reply without hits yields a new object.
 */
export const GlobalSearchResult = {
  empty: { vehicles: [], customers: [], orders: [] } as GlobalSearchResult,

  isEmpty: ({ vehicles, customers, orders }: GlobalSearchResult): boolean =>
    vehicles.length + customers.length + orders.length === 0,
};

function vehicleHit(json: JsonObject): SearchVehicleHit | undefined {
  const [id, plate] = [filledText(json.id), filledText(json.plate)];
  return id && plate ? { id, plate, title: filledText(json.title) } : undefined;
}

/**
 * The name is required even if there is a phone number; the phone only adds to how the name is
 * listed.
 */
function customerHit(json: JsonObject): SearchCustomerHit | undefined {
  const [id, name, phone] = [json.id, json.name, json.phone].map(filledText);
  return id && name ? { id, name: listedName(name, phone), phone } : undefined;
}

/**
 * Asks for less than the other two: an id is enough, so an order without a plate or with an
 * unknown status is still found.
 */
function orderHit(json: JsonObject): SearchOrderHit | undefined {
  const id = filledText(json.id);
  if (!id) return undefined;
  return {
    id,
    plate: filledText(json.plate),
    status: parseOrderStatus(json.status),
    statusLabel: filledText(json.status_label),
  };
}

/**
 * Checks that an entry is an object first, so the readers can use its fields without a test of
 * their own.
 */
const hits = <T>(value: unknown, read: (json: JsonObject) => T | undefined): T[] =>
  listOf(value, (entry) => (isObject(entry) ? read(entry) : undefined));

/** Leaves out what can't be shown or opened. */
export function parseGlobalSearch(body: unknown): GlobalSearchResult {
  const reply = onlyObject(body);
  // Accepts {data: {vehicles: […]}} as well as {vehicles: […]}. If data is there but is no object,
  // the result is empty.
  const found = onlyObject(reply?.data ?? reply);
  if (!found) return GlobalSearchResult.empty;
  return {
    vehicles: hits(found.vehicles, vehicleHit),
    customers: hits(found.customers, customerHit),
    orders: hits(found.orders, orderHit),
  };
}
