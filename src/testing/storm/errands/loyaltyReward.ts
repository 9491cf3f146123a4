/*
 * Applies the loyalty reward to an open order of a vehicle with enough earlier visits. The order
 * is loaded again after the choice, as its loyalty state decides whether there is a reward to
 * take, and its discount is the base of the expected one.
 */
import { loyaltyRepositoryProvider } from '~/data/providers/loyaltyRepositoryProvider';
import { OrderLoyalty } from '~/domain/entities/OrderLoyalty';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { newLoyaltyKey } from '~/features/loyalty/newLoyaltyKey';
import { latestOrderProvider, ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

/** Takes the reward of a vehicle that keeps coming back off the price of its job. */
const errand: Errand = {
  path: '/orders',
  weight: 2,
  async play(page) {
    if (!RolePermissions.canEditPayments(page.read(currentUserProvider)?.access)) throw new GaveUp();
    // Three visits are enough, two are not.
    const regulars = page.day.world.earlierVisits
      .filter(({ visits }) => visits > 2)
      .map((row) => String(row.vehicle_id));
    const { id } = await page.choose(
      ordersProvider(),
      (order) => !ServiceOrder.isClosed(order) && regulars.includes(order.vehicleId),
    );
    const order = await page.load(latestOrderProvider(id));
    const loyalty = OrderLoyalty.fromJson(order?.loyalty);
    // A discount of 0 passes; one that is undefined leaves nothing to add to.
    if (order?.discountAmount === undefined || loyalty?.state !== 'eligible') throw new GaveUp();
    // Made outside the closure, so a repeated apply carries the same key.
    const key = newLoyaltyKey();
    // A discount of 150 with a preview of 50 should become 200; without a preview it stays 150.
    await page.save(() => page.read(loyaltyRepositoryProvider).apply(id, key), {
      table: 'serviceOrders',
      id,
      fields: { discount_amount: order.discountAmount + (loyalty.discountPreview ?? 0) },
    });
  },
};
export default errand;
