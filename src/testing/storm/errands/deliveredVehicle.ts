/*
 * Fills in the handover of an open order and saves it as delivered. The order is loaded before the
 * pause and the update is built on that copy, so its status may have changed by the time it is
 * sent. What comes back is compared with what was typed, and a gap makes the save fail.
 */
import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { orderProvider, ordersProvider } from '~/features/providers/orders';
import { missingHandover } from '~/features/service_orders/handover';
import { find } from '../../../../backend/world';
import type { Errand } from '../Errand';
import { moveElsewhere } from '../moveElsewhere';
import { GaveUp } from '../Page';

/** Hands a vehicle over to whoever fetches it. */
const errand: Errand = {
  path: '/orders',
  async play(page) {
    const { dice, world } = page.day;
    if (!RolePermissions.canDeliverVehicle(page.read(currentUserProvider)?.access)) throw new GaveUp();
    const { id } = await page.choose(ordersProvider(), (order) => !ServiceOrder.isClosed(order));
    const order = (await page.load(orderProvider(id)))!;
    // Typed once, outside deliver, so that a repeated run sends the same name, phone, time and
    // note that the expected fields hold.
    const typed = {
      deliveredToName: page.text('Alan'),
      deliveredToPhone: page.phoneNumber(),
      actualDeliveryAt: AppClock.now(),
      deliveryNote: page.text('Teslim'),
    };
    await page.pause(5, 60);
    // Comes after the load, so that the copy in order does not know of this change.
    if (dice.chance(0.2)) moveElsewhere(page.day, id, ['canceled', 'ready', 'waiting_parts']);
    const deliver = async () => {
      const orders = page.read(serviceOrderRepositoryProvider);
      const missing = missingHandover(
        await orders.updateOrder({ ...order, ...typed, status: 'delivered' }, [order]),
        typed,
      );
      // Thrown inside the save, so a handover that did not stick counts as a failure even where
      // updateOrder itself returned normally.
      if (missing) throw new MessageError(missing);
    };
    await page.save(deliver, {
      table: 'serviceOrders',
      id,
      fields: {
        delivered_to_name: typed.deliveredToName,
        delivered_to_phone: typed.deliveredToPhone,
        actual_delivery_at: IstanbulTime.toApi(typed.actualDeliveryAt),
        delivery_note: typed.deliveryNote,
        status: 'delivered',
      },
      // To deliver a canceled order is to reopen it, which has to be asked for.
      holds: () => find(world.serviceOrders, id)?.status !== 'canceled',
    });
  },
};
export default errand;
