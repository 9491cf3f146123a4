/*
 * Computes the workshop's figures afresh from its service orders at each request. The dashboard
 * looks at the state of things now, while the monthly, ranged and weekly figures first pick orders
 * by day through takenOn and then count or add them up. Which orders count, and what they earn or
 * owe, is left to the helpers of orderAmounts, so these reports share one reading of the amounts.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { api, type Call, can, data, member, orderOf, own, query } from '../api.ts';
import { day, optional, wholeBetween } from '../fields.ts';
import { dayOf, isClosed, tally, today } from '../figures.ts';
import { counts, owedOf, revenueOf, takenOn } from '../orderAmounts.ts';

const ordersOf = (c: Call) => own(c, c.var.world.serviceOrders);

function dashboard(c: Call) {
  // Read once, so that every figure of the dashboard is about the same day even if midnight passes
  // meanwhile.
  const date = today();
  const isToday = (time: string | null) => time !== null && dayOf(time).equals(date);
  const orders = ordersOf(c);
  // Work in progress and remaining_total use this list, whereas intake_today and unpaid go through
  // all orders: a closed order that still owes money is in unpaid but not in remaining_total.
  const open = orders.filter((order) => !isClosed(order));
  const byStatus = tally(open.map(({ status }) => status));
  return {
    open: open.length,
    intake_today: orders.filter((order) => counts(order) && isToday(order.intake_at)).length,
    ready: byStatus.ready ?? 0,
    waiting_parts: byStatus.waiting_parts ?? 0,
    waiting_approval: byStatus.waiting_customer_approval ?? 0,
    due_today: open.filter((order) => isToday(order.estimated_delivery_at)).length,
    unpaid: orders.filter((order) => owedOf(order) > 0).length,
    remaining_total: sumOf(open.map(owedOf)),
  };
}

function month(c: Call, monthsAgo: number) {
  // Only year and month are compared, so the day doesn't matter: one month before 31 March is
  // clamped to the end of February, which still names the right month.
  const wanted = today().subtract({ months: monthsAgo }).toPlainYearMonth();
  const orders = takenOn(ordersOf(c), (day) => day.toPlainYearMonth().equals(wanted));
  const by_method: Record<string, number> = {};
  for (const { payment_method, paid_amount } of orders) {
    const method = payment_method ?? 'other';
    // An order with nothing paid adds no key, so a method appears only once money came in by it.
    // Two cash orders of 100 and 50 give cash: 150; one without a method joins 'other'.
    if (paid_amount > 0) by_method[method] = sumOf([by_method[method] ?? 0, paid_amount]);
  }
  return {
    count: orders.filter(counts).length,
    revenue: sumOf(orders.map(revenueOf)),
    collected: sumOf(orders.map((order) => order.paid_amount)),
    by_method,
  };
}

function statusCounts(c: Call) {
  const { from, to } = query(c, { from: optional(day), to: optional(day) });
  const inRange = takenOn(ordersOf(c), (day) => {
    const taken = day.toString();
    // ISO dates sort as text. A missing bound is replaced by the day itself, which makes that half
    // of the test true, so the range is open on that side.
    return (from ?? taken) <= taken && taken <= (to ?? taken);
  });
  return tally(inRange.map(({ status }) => status));
}

function weeklyTrend(c: Call) {
  const weeks = query(c, { weeks: optional(wholeBetween(1, 52)) }).weeks ?? 8;
  // dayOfWeek runs from 1 for Monday to 7 for Sunday, so a Wednesday goes back 2 days and a Monday
  // stays.
  const monday = today().subtract({ days: today().dayOfWeek - 1 });
  const series = Array.from({ length: weeks }, (_, i) => {
    // The oldest week comes first: with 8 weeks, index 0 starts 7 weeks back and index 7 is the
    // present week.
    const start = monday.subtract({ weeks: weeks - 1 - i });
    const orders = takenOn(ordersOf(c), (day) => {
      // Monday gives 0 and Sunday 6; the next Monday gives 7 and belongs to the following week, so
      // no order is counted twice.
      const { days } = start.until(day);
      return days >= 0 && days < 7;
    });
    return {
      week_start: start.toString(),
      orders: orders.filter(counts).length,
      revenue: sumOf(orders.map(revenueOf)),
    };
  });
  return { series, includes_revenue: can(c, 'amounts.view') || can(c, 'reports.view') };
}

export const reports = api()
  .get('/reports/mobile-summary', member(), (c) =>
    data(c, {
      dashboard: dashboard(c),
      month: month(c, 0),
      previous_month: month(c, 1),
      status_counts: statusCounts(c),
    }),
  )
  .get('/reports/weekly-trend', member(), (c) => data(c, weeklyTrend(c)))
  .get('/service-orders/:id/stages', member(), (c) => data(c, { stages: orderOf(c).stages }));
