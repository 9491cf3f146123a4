import type { Row } from '../world.ts';
import type { OrderRow } from './orders.ts';

export type WorkItemRow = Row & {
  readonly service_order_id: number;
  total: number | null;
  status: string;
  measurements: unknown;
};

const BOTH = ['car', 'motorcycle'];

/** For cars, unless said otherwise; without any kind, for every vehicle. */
const catalog: [name: string, price: number | null, kinds?: string[]][] = [
  ['Periyodik bakım', 1500],
  ['Yağ ve filtre değişimi', 750, BOTH],
  ['Buji değişimi', 600, BOTH],
  ['Ön balata değişimi', 900],
  ['Arka balata değişimi', 850],
  ['Ön disk ve balata değişimi', 1200],
  ['Triger seti değişimi', 3800],
  ['Debriyaj seti değişimi', 4500],
  ['Rot balans ayarı', 950],
  ['Zincir ve dişli değişimi', 1100, ['motorcycle']],
  ['Akü değişimi', 400, []],
  ['Arıza tespiti (cihazla)', 700, []],
  ['Marş motoru onarımı', 1850],
  ['Şarj dinamosu onarımı', 2100],
  ['Far tesisatı onarımı', null, []],
];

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
  workCatalog: catalog.map(
    ([name, default_price, vehicle_kinds = ['car']], i): Row => ({ id: 1 + i, name, default_price, vehicle_kinds }),
  ),
});
