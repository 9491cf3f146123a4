/*
 * Runs a workshop's loyalty programme, in which a vehicle earns a discount after enough finished
 * jobs. The newest programme of the business is the one that applies: visitsOf counts the jobs,
 * openTo decides whether an order is due, and discountOf works out the sum. Applying a reward
 * stores a row in loyaltyDiscounts and raises the order's discount_amount; taking it back undoes
 * both, and settle follows each change. No visit counter is stored, since the count is derived
 * from orders and the last discount row.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { api, body, type Call, changes, data, member, once, orderOf, own, ownRecord, refuse } from '../api.ts';
import { amount, flag, oneOf, optional, price, wholeBetween } from '../fields.ts';
import { inDays, isClosed, now } from '../figures.ts';
import { settle } from '../orderAmounts.ts';
import type { Row } from '../Row.ts';
import type { LoyaltyDiscountRow, ProgramRow } from '../seeds/loyalty.ts';
import type { OrderRow } from '../seeds/orders.ts';
import { nextId, remove } from '../world.ts';

const RULE = {
  visit_threshold: wholeBetween(2, 20),
  reward_type: oneOf(['percent', 'amount']),
  reward_value: price,
  max_discount_try: optional(amount),
  min_order_try: optional(amount),
  show_on_profile: flag,
};

/** How long a right outlives its programme. */
const GRACE_DAYS = 90;

const written = (n: number) => n.toLocaleString('tr-TR', { maximumFractionDigits: 2 });

const rewardOf = ({ reward_type, reward_value }: ProgramRow) =>
  reward_type === 'percent' ? `%${written(reward_value)}` : `${written(reward_value)} TL`;

/**
 * With a threshold of 5, 10 percent and a cap of 500, this gives "Her 5. servisinizde %10 indirim
 * (en çok 500 TL)". A cap or minimum of null or 0 leaves its part out.
 */
function sentenceOf(program: ProgramRow): string {
  const { visit_threshold, max_discount_try, min_order_try } = program;
  const most = max_discount_try ? ` (en çok ${written(max_discount_try)} TL)` : '';
  const counted = min_order_try ? `. ${written(min_order_try)} TL ve üzeri işler sayılır.` : '';
  return `Her ${visit_threshold}. servisinizde ${rewardOf(program)} indirim${most}${counted}`;
}

/**
 * New programmes are pushed at the end, so the last is the newest. It may have ended already;
 * callers that need a live one check isRunning.
 */
const latestProgram = (c: Call) => own(c, c.var.world.loyaltyPrograms).at(-1);

/**
 * A paused programme counts as running here, which is why a new one cannot be started beside it.
 */
const isRunning = (program?: ProgramRow): program is ProgramRow => program !== undefined && program.status !== 'ended';

const workOf = ({ labor_amount, parts_amount }: OrderRow) => sumOf([labor_amount, parts_amount]);

/** The vehicle's finished jobs that count towards its next reward: those since the last one. */
function visitsOf(
  c: Call,
  vehicleId: number,
  { min_order_try, stopped_at }: ProgramRow,
  orders: readonly OrderRow[] = own(c, c.var.world.serviceOrders),
): number {
  const { loyaltyDiscounts, earlierVisits } = c.var.world;
  const isOfVehicle = (row: Row) => row.vehicle_id === vehicleId;
  // Discount rows are pushed in order of time, so the last one marks where the vehicle's count
  // starts again.
  const since = loyaltyDiscounts.filter(isOfVehicle).at(-1);
  // The order that took the last reward is left out by id, because it is usually delivered after
  // the discount was given and would count towards the next one. Deliveries after the programme
  // stopped do not count either.
  const counted = orders.filter(
    (order) =>
      isOfVehicle(order) &&
      order.status === 'delivered' &&
      order.id !== since?.service_order_id &&
      String(order.actual_delivery_at) > (since?.created_at ?? '') &&
      String(order.actual_delivery_at) <= (stopped_at ?? now()) &&
      workOf(order) >= (min_order_try ?? 0),
  );
  // Visits from before the records help only towards the first reward. With 3 earlier visits and 1
  // delivered order the count is 4; after a discount it starts from 0.
  const before = since ? 0 : (earlierVisits.find(isOfVehicle)?.visits ?? 0);
  return before + counted.length;
}

/** What the reward takes off the work as it is priced now, beside the order's other discounts. */
function discountOf(program: ProgramRow, order: OrderRow, given = 0): number {
  const { reward_type, reward_value, max_discount_try } = program;
  const work = workOf(order);
  // The order's discount_amount already contains a reward that was given, so that part is taken
  // out first. With work of 1000 and discounts of 150, of which 100 is the reward, 950 is left to
  // discount.
  const rest = Math.max(0, work - (order.discount_amount - given));
  const reward = reward_type === 'percent' ? (work * reward_value) / 100 : reward_value;
  // The smallest limit wins: 10 percent of 8000 is 800, but a cap of 500 makes it 500. Without a
  // cap, rest takes its place and changes nothing.
  return sumOf([Math.min(reward, rest, max_discount_try || rest)]);
}

const givenOn = (c: Call, order: OrderRow) =>
  c.var.world.loyaltyDiscounts.find(({ service_order_id }) => service_order_id === order.id);

function appliedTo(c: Call, order: OrderRow, { program_id, discount_try }: LoyaltyDiscountRow) {
  // Uses the programme that gave the discount, which need not be the latest. The lookup relies on
  // programmes being ended and never removed by the routes here.
  const program = c.var.world.loyaltyPrograms.find(({ id }) => id === program_id)!;
  // Prices the reward again on today's work. If 10 percent of 1000 gave 100 and the work is now
  // 1500, 150 is expected and the discount is stale.
  const expected_discount_try = discountOf(program, order, discount_try);
  return {
    state: 'applied',
    can_revert: !isClosed(order),
    discount_try,
    expected_discount_try,
    stale: expected_discount_try !== discount_try,
  };
}

function openTo(c: Call, order: OrderRow, program: ProgramRow) {
  // The order at hand is itself the rewarded visit, so a threshold of 5 needs 4 finished jobs
  // before it.
  const needed = program.visit_threshold - 1;
  const visits = visitsOf(c, order.vehicle_id, program);
  const { stopped_at } = program;
  // After a stop the count cannot grow, so an unfinished one is no longer shown as progress.
  if (visits < needed) return stopped_at ? { state: 'none' } : { state: 'progress', visits, needed };
  // A vehicle that had reached its reward keeps the right for 90 days after the stop.
  if (stopped_at && stopped_at < inDays(-GRACE_DAYS)) return { state: 'none' };
  return {
    state: 'eligible',
    visit_number: visits + 1,
    reward: rewardOf(program),
    grace: stopped_at !== null,
    discount_preview_try: discountOf(program, order),
  };
}

/** Where an order stands in the workshop's programme. */
export function loyaltyOf(c: Call, order: OrderRow): object | null {
  const program = latestProgram(c);
  if (!program) return null;
  const given = givenOn(c, order);
  // Being closed matters only without a discount; a closed order that got one still shows it.
  if (!given && isClosed(order)) return { state: 'closed' };
  return given ? appliedTo(c, order, given) : openTo(c, order, program);
}

function overview(c: Call) {
  const program = latestProgram(c);
  const ofVehicle = new Map<number, OrderRow[]>();
  for (const order of own(c, c.var.world.serviceOrders)) {
    // Groups the orders once, so that visitsOf does not go through all of them again for each
    // vehicle.
    ofVehicle.set(order.vehicle_id, [...(ofVehicle.get(order.vehicle_id) ?? []), order]);
  }
  const running = isRunning(program) ? program : undefined;
  // The empty list for a vehicle without orders is needed: undefined would bring in the default of
  // visitsOf, which is all orders.
  const visits = program
    ? own(c, c.var.world.vehicles).map(({ id }) => visitsOf(c, id, program, ofVehicle.get(id) ?? []))
    : [];
  // With a threshold of 5, needed is 4: a vehicle with 3 visits is near its reward, and one with 4
  // or more is eligible.
  const needed = (program?.visit_threshold ?? 0) - 1;
  const applied = own(c, c.var.world.loyaltyDiscounts).filter(({ created_at }) => created_at > inDays(-30));
  return {
    program: running && { ...running, sentence: sentenceOf(running) },
    counting_started_at: own(c, c.var.world.loyaltyPrograms)[0]?.started_at ?? null,
    grace_days: GRACE_DAYS,
    stats: running && {
      applied_last_30_days: applied.length,
      near_reward_count: visits.filter((count) => count === needed - 1).length,
      eligible_count: visits.filter((count) => count >= needed).length,
    },
  };
}

const programOf = (c: Call) =>
  ownRecord(c, c.var.world.loyaltyPrograms, c.req.param('id'), 'Sadakat programı bulunamadı.');

function checkOpen({ var: { member } }: Call): void {
  if (member.business.loyalty_available !== true) refuse(403, 'Sadakat programı hesabınızda açık değil.');
}

export const loyalty = api()
  .get('/loyalty/program', member(), (c) => {
    checkOpen(c);
    return data(c, overview(c));
  })
  .post('/loyalty/program', member('loyalty.manage'), once, async (c) => {
    checkOpen(c);
    const rule = await body(c, RULE);
    if (rule.reward_type === 'percent' && rule.reward_value > 100) refuse(422, "İndirim %100'ü geçemez.");
    if (isRunning(latestProgram(c))) refuse(409, 'Zaten bir sadakat programınız var.');
    const program: ProgramRow = {
      ...rule,
      id: nextId(),
      business_id: c.var.member.business.id,
      status: 'active',
      started_at: now(),
      stopped_at: null,
    };
    c.var.world.loyaltyPrograms.push(program);
    return data(c, program, 201);
  })
  .put('/loyalty/program/:id', member('loyalty.manage'), async (c) => {
    const program = programOf(c);
    const sent = await changes(c, { status: oneOf(['active', 'paused']), show_on_profile: flag });
    if (!isRunning(program)) refuse(409, 'Bu program bitmiş.');
    // Clearing the stop also lets jobs delivered during the pause count, since visitsOf then
    // reaches up to now. Pausing twice keeps the first stop time.
    if (sent.status === 'active') program.stopped_at = null;
    if (sent.status === 'paused') program.stopped_at ??= now();
    return data(c, Object.assign(program, sent));
  })
  .post('/loyalty/program/:id/end', member('loyalty.manage'), (c) => {
    const program = programOf(c);
    if (!isRunning(program)) refuse(409, 'Bu program bitmiş.');
    // Ending a paused programme keeps the time of the pause, so the grace days run from there.
    program.stopped_at ??= now();
    return data(c, Object.assign(program, { status: 'ended' }));
  })
  .post('/service-orders/:id/loyalty', member('payments.edit'), once, (c) => {
    checkOpen(c);
    const order = orderOf(c);
    const program = latestProgram(c);
    if (givenOn(c, order)) refuse(409, 'Bu iş emrinde sadakat indirimi zaten uygulanmış.');
    // The programme need not be running: within the grace days openTo still answers eligible for
    // one that has ended.
    const isDue = program && !isClosed(order) && openTo(c, order, program).state === 'eligible';
    if (!isDue) refuse(409, 'Bu iş emrinde uygulanacak sadakat ödülü yok.');
    const discount_try = discountOf(program, order);
    // A discount of zero is refused because its row would restart the vehicle's count for nothing.
    if (discount_try === 0) refuse(422, 'Önce işçilik ya da parça tutarını girin.');
    const { id: service_order_id, business_id, vehicle_id } = order;
    c.var.world.loyaltyDiscounts.push({
      id: nextId(),
      business_id,
      service_order_id,
      vehicle_id,
      program_id: program.id,
      discount_try,
      created_at: now(),
    });
    order.discount_amount = sumOf([order.discount_amount, discount_try]);
    settle(order);
    return data(c, { loyalty: loyaltyOf(c, order) });
  })
  .delete('/service-orders/:id/loyalty', member('payments.edit'), (c) => {
    const { world } = c.var;
    const order = orderOf(c);
    const given = givenOn(c, order);
    if (!given) refuse(409, 'Bu iş emrinde geri alınacak sadakat indirimi yok.');
    if (isClosed(order)) refuse(409, 'Kapanmış işin sadakat indirimi geri alınamaz.');
    // Without the row the vehicle's earlier visits count again, so the reward can be given anew.
    remove(world, 'loyaltyDiscounts', given.id);
    // Stops at zero in case the order's discount has been lowered below the reward since.
    order.discount_amount = Math.max(0, sumOf([order.discount_amount, -given.discount_try]));
    settle(order);
    return data(c, { loyalty: loyaltyOf(c, order) });
  });
