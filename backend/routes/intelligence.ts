/*
 * Computes a workshop's reports afresh from the world's rows on each request and stores nothing.
 * The monthly card sums up the current month against the five before it, the operations report
 * averages times and counts open work, and the widgets give small figures for a dashboard. They
 * share the helpers for averages, job counts and parking, and each starts from the rows that
 * belong to the member's workshop.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { api, type Call, data, member, own } from '../api.ts';
import { dayOf, isClosed, isOverdue, now, sum, tally, today } from '../figures.ts';
import { counts, owedOf, revenueOf, takenOn } from '../orderAmounts.ts';
import type { OrderRow } from '../seeds/orders.ts';

const HOUR_MS = 3_600_000;
const isOpen = (order: OrderRow) => !isClosed(order);
/**
 * Takes unknown because the rows type these times loosely; from 08:00 to 09:30 on one day gives
 * 1.5.
 */
const hoursBetween = (start: unknown, end: unknown) => (Date.parse(String(end)) - Date.parse(String(start))) / HOUR_MS;

/** To one decimal; none of nothing. */
const average = (values: number[]) => (values.length > 0 ? Math.round((sum(values) / values.length) * 10) / 10 : null);

/** How often each work is planned, the most common first; some orders say nothing of it yet. */
const jobsOf = (orders: OrderRow[]) =>
  Object.entries(tally(orders.flatMap(({ planned_work }) => (planned_work ? String(planned_work) : [])))).sort(
    ([, a], [, b]) => b - a,
  );

/**
 * Gives text such as 2025-03, the same form as the entries in months, so the two can be compared
 * with ===.
 */
const monthOf = (time: unknown) => dayOf(time).toPlainYearMonth().toString();

function monthlyCard(c: Call) {
  const { world } = c.var;
  const orders = own(c, world.serviceOrders);
  // Oldest first, with the current month last: in March 2025 it runs from 2024-10 to 2025-03. The
  // reads with at(-1) below rely on this order.
  const months = Array.from({ length: 6 }, (_, i) =>
    today()
      .toPlainYearMonth()
      .subtract({ months: 5 - i })
      .toString(),
  );
  const takenIn = (month: string) => takenOn(orders, (day) => day.toPlainYearMonth().toString() === month);
  const trend_6m = months.map((month) => ({ month, revenue: sumOf(takenIn(month).map(revenueOf)) }));
  const month = months.at(-1)!;
  const taken = takenIn(month).filter(counts);
  const points = own(c, world.points).filter(({ points, created_at }) => points > 0 && monthOf(created_at) === month);
  // The sort is stable and the months run oldest first, so a tie goes to the earlier month. The
  // headline praises this month only if it beats all five others.
  const [best] = trend_6m.toSorted((a, b) => b.revenue - a.revenue);
  return {
    month,
    revenue: trend_6m.at(-1)!.revenue,
    vehicles_in: taken.length,
    top_jobs: jobsOf(taken)
      .slice(0, 3)
      .map(([title, count]) => ({ title, count })),
    customers_recalled: own(c, world.reminders).filter(({ notified_count }) => notified_count > 0).length,
    outstanding_receivables: sumOf(orders.map(owedOf)),
    points_earned: sum(points.map(({ points }) => points)),
    profile_views: null,
    headline: best?.month === month ? 'Son altı ayın en iyi ayı.' : `Bu ay ${taken.length} araç kabul ettiniz.`,
    trend_6m,
  };
}

function operations(c: Call) {
  const { world } = c.var;
  const orders = own(c, world.serviceOrders);
  const open = orders.filter(isOpen);
  const delivered = orders.filter(({ actual_delivery_at }) => actual_delivery_at);
  // Each stay in waiting_parts lasts until the next stage began, or until now if it is the last
  // stage. A stay of 60 hours counts as 2.5 days. An order that waited twice adds two values, so
  // the average is per wait and not per order.
  const waits = orders.flatMap(({ stages }) =>
    stages.flatMap(({ status, at }, i) =>
      status === 'waiting_parts' ? hoursBetween(at, stages[i + 1]?.at ?? now()) / 24 : [],
    ),
  );
  // Holds order ids from all workshops; the count below goes through this workshop's orders only,
  // so foreign ids have no effect. A set also makes several checklists on one order count once.
  const checked = new Set(world.intakeChecklists.map(({ service_order_id }) => service_order_id));
  const covered = orders.filter(({ id }) => checked.has(id)).length;
  // Coverage is rounded to one decimal by scaling to 1000 first: 2 of 3 orders give 667 / 10 =
  // 66.7. Without orders it is 0, while the averages become null.
  return {
    avg_delivery_hours: average(delivered.map((order) => hoursBetween(order.intake_at, order.actual_delivery_at))),
    avg_part_wait_days: average(waits),
    avg_task_minutes: null,
    late_orders: open.filter(({ estimated_delivery_at: due }) => isOverdue(due)).length,
    open_orders: open.length,
    checklist_coverage_percent: orders.length > 0 ? Math.round((covered / orders.length) * 1000) / 10 : 0,
    parking: parking(c),
  };
}

function parking(c: Call) {
  const { parkingPlaces, parkingZones } = c.var.world;
  const occupied = own(c, parkingPlaces).filter(({ released_at }) => released_at === null).length;
  return { occupied, capacity: sum(own(c, parkingZones).map(({ capacity }) => Number(capacity))) };
}

/**
 * Needs no report permission at its route, unlike the two reports, and looks at open orders only.
 */
function tradeWidgets(c: Call) {
  const open = own(c, c.var.world.serviceOrders).filter(isOpen);
  const { occupied, capacity } = parking(c);
  return [
    {
      code: 'waiting_parts',
      type: 'counter',
      title: 'Parça bekleyen araç',
      data: { value: open.filter(({ status }) => status === 'waiting_parts').length },
    },
    { code: 'parking', type: 'capacity', title: 'Park doluluğu', data: { value: occupied, total: capacity } },
    {
      code: 'open_jobs',
      type: 'distribution',
      title: 'Açık işler',
      data: {
        buckets: jobsOf(open)
          .slice(0, 5)
          .map(([label, count]) => ({ label, count })),
      },
    },
  ];
}

/** What the workshop's records add up to. */
export const intelligence = api()
  .get('/reports/monthly-card', member('reports.view'), (c) => data(c, monthlyCard(c)))
  .get('/reports/operations', member('reports.view'), (c) => data(c, operations(c)))
  .get('/reports/trade-widgets', member(), (c) => data(c, { widgets: tradeWidgets(c) }));
