/*
 * Derives three sets of rows from the same orders: what to do, which parts are needed and what the
 * customer was asked. The status of an order picks a template or a decision, while its texts,
 * amounts and stage times fill it in. No state is kept and the orders stay unchanged, so a second
 * call gives equal rows; notifications.ts makes use of that to look up an approval.
 */
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type TaskRow = Row & { readonly service_order_id: number; assigned_user_id: number | null; status: string };

export type PartRow = Row & {
  readonly service_order_id: number;
  /** Per piece, like the sale price. */
  purchase_price: number | null;
  sale_price: number | null;
  quantity: number;
  status: string;
};

export type ApprovalRow = Row & {
  readonly service_order_id: number;
  status: string;
  readonly expires_at: string;
  decided_at: string | null;
  events: { event: string; note: unknown; happened_at: string }[];
};

/**
 * Three days, added to happened_at, which for a decided approval is the time of the decision, too.
 */
const ANSWER_MS = 72 * 3_600_000;

const MANAGER = 2;
const EMPLOYEE = 3;

type Task = [title: string, status: string, assignee: number | null, priority?: string];

/** What there is to do on an order, by how far it is. Delivered ones keep no tasks. */
const tasksAt: Record<string, (work: string) => Task[]> = {
  received: () => [['Arıza tespiti', 'pending', null]],
  inspection: () => [['Arıza tespiti', 'started', EMPLOYEE, 'high']],
  waiting_customer_approval: (work) => [
    ['Arıza tespiti', 'completed', EMPLOYEE],
    ['Müşteriyi ara', 'pending', MANAGER, 'urgent'],
    [work, 'blocked', EMPLOYEE],
  ],
  waiting_parts: (work) => [
    ['Arıza tespiti', 'completed', EMPLOYEE],
    ['Parçayı tedarikçiden takip et', 'started', MANAGER, 'high'],
    [work, 'paused', EMPLOYEE],
  ],
  in_progress: (work) => [
    [work, 'started', EMPLOYEE, 'high'],
    ['Yol testi', 'pending', MANAGER],
    ['Araç yıkama', 'pending', null, 'low'],
  ],
  ready: (work) => [
    [work, 'completed', EMPLOYEE],
    ['Yol testi', 'completed', MANAGER],
  ],
};

/** Where the parts of an order are, one after another. */
const partsAt: Record<string, string[]> = {
  waiting_parts: ['shipping', 'arrived'],
  in_progress: ['arrived', 'installed'],
  ready: ['installed'],
  delivered: ['installed'],
  canceled: ['canceled'],
};

const suppliers = ['Marmara Yedek Parça', 'Dudullu Oto Yedek', null];

/** "Ön fren diski (2), ön balata takımı": the first costs half of the whole, the next half of the rest, and so on. */
function partsOf(order: OrderRow): PartRow[] {
  // Finished orders list their parts in changed_parts, others in parts_to_change. With neither,
  // the split yields one empty string, which filter(Boolean) removes, so there are no rows.
  const names = String(order.changed_parts ?? order.parts_to_change ?? '').split(', ');
  const places = partsAt[order.status] ?? ['requested'];
  let rest = order.parts_amount;
  return names.filter(Boolean).map((text, i) => {
    // A text without a count in brackets does not match, and the defaults then give the whole text
    // and one piece.
    const [, name = text, pieces = 1] = /^(.*) \((\d+)\)$/.exec(text) ?? [];
    const quantity = Number(pieces);
    // The last part takes what is left, so the prices add up to parts_amount in spite of rounding.
    // With 3,400 for two parts each gets 1,700; if the first is two pieces, one sells at 850 and
    // was bought at 595.
    const price = i === names.length - 1 ? rest : Math.round(rest / 2);
    rest -= price;
    const status = places[i % places.length]!;
    return {
      id: order.id * 10 + i,
      service_order_id: order.id,
      business_id: order.business_id,
      name: name.charAt(0).toLocaleUpperCase('tr') + name.slice(1),
      part_code: i === 0 ? `YP-${2_140 + order.id * 17}` : null,
      supplier: suppliers[(order.id + i) % suppliers.length] ?? null,
      eta_date: status === 'shipping' ? order.estimated_delivery_at : null,
      purchase_price: Math.round((price / quantity) * 0.7),
      sale_price: price / quantity,
      quantity,
      status,
    };
  });
}

function tasksOf(order: OrderRow): TaskRow[] {
  // A status without an entry, such as canceled, gives an empty list instead of failing.
  const tasks = tasksAt[order.status]?.(String(order.planned_work)) ?? [];
  return tasks.map(([title, status, assigned_user_id, priority = 'normal'], i) => ({
    id: order.id * 10 + i,
    service_order_id: order.id,
    business_id: order.business_id,
    title,
    assigned_user_id,
    status,
    priority,
    completed_at: status === 'completed' ? order.stages.at(-1)!.at : null,
  }));
}

const decisions: Record<string, string> = { waiting_customer_approval: 'pending', canceled: 'rejected' };

/** The customers were asked about costly work, and about what waits for them or was given up. */
function approvalsOf(order: OrderRow): ApprovalRow[] {
  const status = decisions[order.status] ?? 'approved';
  // Canceled orders carry amounts of 0, so the refused offer gets figures of its own: 900 + 3,400
  // = 4,300.
  const [labor, parts] = status === 'rejected' ? [900, 3_400] : [order.labor_amount, order.parts_amount];
  const amount = labor + parts;
  // The limit holds for approved ones alone; pending and rejected ones are kept at any amount.
  if (status === 'approved' && amount < 5_000) return [];
  // An approval is dated to the second stage, the other outcomes to the last. An order still at
  // received has a single stage, so its amount must stay below 5,000 or at(1) finds nothing.
  const happened_at = order.stages.at(status === 'approved' ? 1 : -1)!.at;
  const events = ['created', 'viewed', ...(status === 'pending' ? [] : [status])];
  const work = String(order.planned_work);
  return [
    {
      id: order.id,
      service_order_id: order.id,
      business_id: order.business_id,
      public_token: `onay${order.id}k7m2`,
      title: work,
      description: String(order.initial_inspection_notes ?? work),
      amount,
      status,
      expires_at: new Date(Date.parse(happened_at) + ANSWER_MS).toISOString(),
      decided_at: status === 'pending' ? null : happened_at,
      items: [
        { name: 'İşçilik', amount: labor },
        { name: 'Parçalar', amount: parts },
      ],
      events: events.map((event) => ({ event, note: null, happened_at })),
    },
  ];
}

/** The tasks, parts and customer approvals of the demo workshop's orders. */
export const orderOps = (serviceOrders: OrderRow[]) => ({
  orderTasks: serviceOrders.flatMap(tasksOf),
  orderParts: serviceOrders.flatMap(partsOf),
  approvals: serviceOrders.flatMap(approvalsOf),
});
