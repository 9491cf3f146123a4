/*
 * Creates a customer, makes them the owner of a vehicle and passes its open orders on to them. All
 * of this runs in one closure that can fail halfway, so the customer already made is remembered
 * between runs. The save expects the customer, the vehicle and the orders that were open when
 * loaded.
 */
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { newCustomer } from '~/features/customers/newCustomer';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { editedVehicleProvider } from '~/features/vehicles/editedVehicleProvider';
import { askToPassOn } from '~/features/vehicles/presentation/askToPassOn';
import type { Errand } from '../Errand';

/** One form makes a customer, and then gives them a vehicle, with the orders that are open. */
const errand: Errand = {
  path: '/vehicles',
  async play(page) {
    const { id } = await page.choose(vehiclesProvider());
    const open = (await page.load(ordersProvider(id))).filter((order) => !ServiceOrder.isClosed(order));
    const vehicle = await page.load(editedVehicleProvider(id));
    const creation = newCustomer(page.context.container);
    const owner = page.customer();
    // Once set, a repeated run skips the creation and goes on with the same customer instead of
    // making a second one.
    let made: { readonly id: string } | undefined;
    page.answer(() => true);
    const write = async () => {
      // Asked before anything is written, but passOn is called only after the vehicle has its new
      // owner.
      const passOn = await askToPassOn(page.context, id, made?.id);
      made ??= await creation.save(owner);
      await page.read(vehicleRepositoryProvider).updateVehicle({ ...vehicle, customerId: made.id }, [vehicle]);
      return passOn(made.id);
    };
    const { phone, fullName } = owner;
    // Where the owner also brought the vehicle, the new owner should replace both; otherwise the
    // expected fields leave out who brought it.
    const isBrought = ({ broughtByName, ownerName }: ServiceOrder) => broughtByName === ownerName;
    await page.save(
      write,
      { table: 'customers', fields: { phone } },
      { table: 'vehicles', id, fields: { customer_id: { phone } } },
      ...open.map((order) => ({
        table: 'serviceOrders' as const,
        id: order.id,
        fields: {
          customer_id: { phone },
          owner_name: fullName,
          owner_phone: phone,
          ...(isBrought(order) && { brought_by_name: fullName, brought_by_phone: phone }),
        },
      })),
    );
  },
};
export default errand;
