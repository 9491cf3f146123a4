/*
 * Wants an open order in another open status, and runs the status flow up to three times until
 * that step counts as told. The app's question is answered by telling the ledger, and now and then
 * by undoing the step. As the status may also change elsewhere, each try looks at the world before
 * it expects anything.
 */
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { ordersProvider } from '~/features/providers/orders';
import { runOrderStatusFlow } from '~/features/service_orders/presentation/runOrderStatusFlow';
import { find } from '../../../../backend/world';
import type { Errand } from '../Errand';
import { moveElsewhere } from '../moveElsewhere';

const OPEN: readonly ServiceOrderStatus[] = ['received', 'inspection', 'waitingParts', 'inProgress', 'ready'];
const WIRE = OPEN.map((status) => ServiceOrderStatus[status].wire);

/** Moves an order on with one gesture, from a list that may be old by then. */
const errand: Errand = {
  path: '/orders',
  weight: 2,
  async play(page) {
    const { day, context } = page;
    const { dice, world, ledger, network } = day;
    const order = await page.choose(ordersProvider(), (order) => !ServiceOrder.isClosed(order));
    const { id, status: former } = order;
    // The former status is left out, so the step is a real change.
    const status = dice.pick(OPEN.filter((other) => other !== former));
    const stepTo = (to: ServiceOrderStatus) =>
      ledger.want({ table: 'serviceOrders', id, fields: { status: ServiceOrderStatus[to].wire } });
    const step = stepTo(status);

    // An undo is a second step, back to the former status, expected until the page is left.
    page.answer(() => {
      ledger.told(step);
      if (dice.chance(0.8)) return 'no';
      day.note(`takes the step of order ${id} back`);
      page.onLeave(network.expect([stepTo(former)]));
      return 'undo';
    });
    await page.pause(2, 40);
    if (dice.chance(0.3)) moveElsewhere(day, id, WIRE);
    for (let tries = 1; tries <= 3 && !step.isTold; tries++) {
      day.note(`moves order ${id} from ${former} to ${status}`);
      // For a step from 'received' to 'ready', the row may still say the first, or already the
      // second if an earlier try got through. With any other status nothing is expected.
      const now = find(world.serviceOrders, id)?.status;
      // A colleague's step stands.
      const isFree = now === ServiceOrderStatus[former].wire || now === ServiceOrderStatus[status].wire;
      const done = network.expect(isFree ? [step] : []);
      const swipe = () => runOrderStatusFlow(context, order, { preselected: status });
      // Sometimes two swipes run at once, for one and the same expected step.
      await Promise.all(dice.chance(0.2) ? [swipe(), swipe()] : [swipe()]);
      done();
      await page.pause(1, 20);
      await page.goOn();
    }
  },
};
export default errand;
