/*
 * Gives each order one work item at its labour amount, and builds a price catalog that does not
 * depend on the orders. The catalog tuples hold name, price and minutes, from which entryOf works
 * out trade, platform price and own price by name and position. A tuple added in the middle
 * therefore shifts the ids and own prices of those after it.
 */
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type WorkItemRow = Row & {
  readonly service_order_id: number;
  total: number | null;
  status: string;
  measurements: unknown;
};

/** Work with its price for this workshop: its own, else the platform's. */
export type CatalogRow = Row & {
  readonly name: string;
  readonly vehicle_kinds: string[];
  readonly trade_key: string;
  default_price: number | null;
  readonly platform_price: number | null;
  business_price: number | null;
  readonly platform_minutes: number;
  business_minutes: number | null;
  is_hidden: boolean;
};

/**
 * Two catalog entries share this very array, so changing it in place through one row changes the
 * other.
 */
const BOTH = ['car', 'motorcycle'];

/** For cars, unless said otherwise; without any kind, for every vehicle. */
const catalog: [name: string, price: number | null, minutes: number, kinds?: string[]][] = [
  ['Periyodik bakım', 1500, 120],
  ['Yağ ve filtre değişimi', 750, 45, BOTH],
  ['Buji değişimi', 600, 40, BOTH],
  ['Ön balata değişimi', 900, 60],
  ['Arka balata değişimi', 850, 60],
  ['Ön disk ve balata değişimi', 1200, 90],
  ['Triger seti değişimi', 3800, 300],
  ['Debriyaj seti değişimi', 4500, 360],
  ['Rot balans ayarı', 950, 45],
  ['Zincir ve dişli değişimi', 1100, 75, ['motorcycle']],
  ['Akü değişimi', 400, 20, []],
  ['Arıza tespiti (cihazla)', 700, 30, []],
  ['Marş motoru onarımı', 1850, 120],
  ['Şarj dinamosu onarımı', 2100, 150],
  ['Far tesisatı onarımı', null, 60, []],
];

/**
 * Looks at the start of the name, so an electrical job that begins with another word falls under
 * mekanik.
 */
const ELECTRIC = /^(Akü|Arıza|Marş|Şarj|Far)/;

function entryOf(
  [name, default_price, platform_minutes, vehicle_kinds = ['car']]: (typeof catalog)[number],
  i: number,
) {
  // Positions 1, 5, 9 and 13 have a price of their own. The oil change at position 1 costs 750
  // here and 700 on the platform; elsewhere business_price stays null.
  const isOwnPrice = i % 4 === 1;
  return {
    id: 1 + i,
    name,
    vehicle_kinds,
    trade_key: ELECTRIC.test(name) ? 'oto_elektrik' : 'mekanik',
    unit: null,
    is_platform: i !== 9,
    default_price,
    platform_price: default_price && isOwnPrice ? default_price - 50 : default_price,
    business_price: isOwnPrice ? default_price : null,
    platform_minutes,
    business_minutes: null,
    is_hidden: false,
  };
}

/**
 * Statuses before in_progress are left out and become planned in itemOf. Orders are spelled
 * canceled, work items cancelled.
 */
const progress: Record<string, string> = {
  in_progress: 'in_progress',
  ready: 'done',
  delivered: 'done',
  canceled: 'cancelled',
};

/** The planned work at the order's labour amount; a new battery was measured, too. */
const itemOf = (order: OrderRow): WorkItemRow => ({
  id: order.id * 10,
  service_order_id: order.id,
  business_id: order.business_id,
  name: order.planned_work,
  quantity: 1,
  unit: null,
  unit_price: order.labor_amount,
  total: order.labor_amount,
  status: progress[order.status] ?? 'planned',
  measurements: String(order.planned_work).startsWith('Akü') ? [{ code: 'aku_voltaji', value: 12.6, share: true }] : [],
});

/** What the demo workshop does and charges for it. */
export const orderWork = (serviceOrders: OrderRow[]) => ({
  workItems: serviceOrders.map(itemOf),
  workCatalog: catalog.map(entryOf) as CatalogRow[],
});
