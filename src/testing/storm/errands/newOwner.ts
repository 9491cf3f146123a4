import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { newCustomer } from '~/features/customers/newCustomer';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { editedVehicleProvider } from '~/features/vehicles/editedVehicleProvider';
import type { Errand } from '../Errand';

/** One form makes a customer, and then gives them a vehicle that had none. */
const errand: Errand = {
  path: '/vehicles',
  async play(page) {
    const { id } = await page.choose(vehiclesProvider(), ({ customerId }) => !customerId);
    const vehicle = await page.load(editedVehicleProvider(id));
    const creation = newCustomer(page.context.container);
    const owner = page.customer();
    let made: { readonly id: string } | undefined;
    const write = async () => {
      made ??= await creation.save(owner);
      return page.read(vehicleRepositoryProvider).updateVehicle({ ...vehicle, customerId: made.id }, [vehicle]);
    };
    const { phone } = owner;
    await page.save(
      write,
      { table: 'customers', fields: { phone } },
      { table: 'vehicles', id, fields: { customer_id: { phone } } },
    );
  },
};
export default errand;
