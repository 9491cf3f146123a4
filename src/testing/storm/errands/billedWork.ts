import { toKurus } from '~/core/utils/toKurus';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { orderWorkItemsProvider } from '~/features/order_ops/orderOpsProviders';
import { orderWorkProvider } from '~/features/order_ops/orderWorkProvider';
import { workBeside } from '~/features/order_ops/workTotal';
import { latestOrderProvider, ordersProvider } from '~/features/providers/orders';
import type { OrderRow } from '../../../../backend/seeds/orders';
import { find } from '../../../../backend/world';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import type { Page } from '../Page';
import { perDay } from '../perDay';

/** What the day's work costs, by its name, and what was agreed on in place of its sum, by order. In kuruş. */
const billsOn = perDay(() => ({ prices: new Map<unknown, number>(), agreed: new Map<number, number>() }));

const validItems = ({ world }: Day, { id }: OrderRow) =>
  world.workItems.filter((item) => item.service_order_id === id && item.status !== 'cancelled');

function workOn(day: Day, order: OrderRow): number {
  const { prices } = billsOn(day);
  return validItems(day, order).reduce((sum, { name, total }) => sum + (prices.get(name) ?? toKurus(total ?? 0)), 0);
}

/** Whether its price was agreed on before any of its work had one. */
const isEstimated = ({ world }: Day, { id, labor_amount }: OrderRow) =>
  labor_amount > 0 && !world.workItems.some((item) => item.service_order_id === id && item.total !== null);

function nextWork(day: Day) {
  const name = `İş ${day.nextNumber()}.`;
  const [quantity, price] = [day.dice.pick([0.5, 1, 3]), day.dice.between(1, 50_000) * 10];
  billsOn(day).prices.set(name, quantity * price);
  return { name, quantity, unitPrice: price / 100 };
}

/** Colleagues add or cancel work or agree on another price. Of those who do, some may have the order's price follow. */
function colleagueWorks(day: Day, order: OrderRow): void {
  const { dice, ledger, network } = day;
  // Of two who write at the same moment, the API keeps the later one.
  if (network.isBusyWith('serviceOrders', order.id)) return;
  const charge = (kurus: number) => ledger.colleagueWrites('serviceOrders', order, 'labor_amount', kurus / 100);
  const { agreed } = billsOn(day);
  const act = dice.pick(['adds work', 'adds work', 'cancels work', 'agrees on a price']);
  day.meet('colleague', `${act} at order ${order.id}`);
  if (act === 'agrees on a price') {
    // No sum of work ends like that.
    const price = dice.between(1, 50_000) * 10 + 9;
    agreed.set(order.id, price);
    charge(price);
    return;
  }
  const items = validItems(day, order);
  if (act === 'cancels work' && items.length > 0) {
    ledger.colleagueWrites('workItems', dice.pick(items), 'status', 'cancelled');
  } else {
    const { name, quantity, unitPrice: unit_price } = nextWork(day);
    const total = billsOn(day).prices.get(name)! / 100;
    const place = { service_order_id: order.id, business_id: order.business_id };
    ledger.colleagueMakes('workItems', { ...place, name, quantity, unit_price, total, status: 'planned' });
  }
  if (!agreed.has(order.id) && dice.chance(0.5)) charge(workOn(day, order));
}

/** Adds or cancels a line, as the page has it. Then the order's price is what was agreed on, else that of its work. */
async function changeWork(page: Page, order: OrderRow): Promise<void> {
  const { day } = page;
  const { dice, ledger } = day;
  const work = await page.load(orderWorkProvider(`${order.id}`));
  const applyTotal = async () => {
    const mayWrite = RolePermissions.canEditPayments(page.read(currentUserProvider)?.access);
    await work.applyTotal();
    const expected = billsOn(day).agreed.get(order.id) ?? workOn(day, order);
    const isRight = toKurus(order.labor_amount) === expected;
    if (mayWrite && !isRight)
      ledger.report('lost', `order ${order.id} costs ₺${order.labor_amount}, not ₺${expected / 100}`);
  };
  const open = work.state.items.filter((item) => !OrderWorkItem.isCancelled(item) && item.status !== 'done');
  if (open.length > 0 && dice.chance(0.3)) {
    const item = dice.pick(open);
    const cancel = async () => {
      await work.setStatus(item, 'cancelled');
      await applyTotal();
    };
    return page.save(cancel, { table: 'workItems', id: item.id, fields: { status: 'cancelled' } });
  }
  const item = nextWork(day);
  let isAdded = false;
  const add = async () => {
    if (!isAdded) await work.add(item);
    // The form is empty by then.
    isAdded = true;
    await applyTotal();
  };
  return page.save(add, { table: 'workItems', fields: { name: item.name, service_order_id: order.id } });
}

/** Several members work on the same order, and not all of them may change what it costs. */
const errand: Errand = {
  path: '/orders',
  weight: 2,

  async play(page) {
    const { day, context } = page;
    const { id } = await page.choose(ordersProvider(), ({ status }) => status === 'inProgress');
    const order = find(day.world.serviceOrders, id) as OrderRow;
    if (isEstimated(day, order)) billsOn(day).agreed.set(order.id, toKurus(order.labor_amount));
    for (let changes = day.dice.between(2, 5); changes > 0 && context.mounted; changes--) {
      if (day.dice.chance(0.6)) colleagueWorks(day, order);
      await changeWork(page, order);
      await page.pause(1, 20);
    }
  },

  /** Whoever takes the money reads of all work: in the order's price, or beside it. */
  async finish(openPage, day) {
    const { agreed } = billsOn(day);
    const page = await openPage();
    for (const order of day.world.serviceOrders.filter(({ status }) => status === 'in_progress')) {
      const { laborAmount } = (await page.load(latestOrderProvider(`${order.id}`)))!;
      const named = workBeside(await page.load(orderWorkItemsProvider(`${order.id}`)), laborAmount);
      const [charged, work] = [toKurus(laborAmount!), workOn(day, order)];
      if (!isEstimated(day, order) && toKurus(named?.total ?? laborAmount!) !== work)
        day.ledger.report('lost', `order ${order.id}: nobody reads of work for ₺${work / 100}`);
      if (charged !== (agreed.get(order.id) ?? charged))
        day.ledger.report('lost', `order ${order.id}: the price that was agreed on is gone`);
    }
  },
};
export default errand;
