/*
 * Ties three paths to screens whose modules are imported only when their loader is called. The
 * same `:id` is an order's in the first path and a vehicle's in the others, hence the different
 * prop names.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/orders/:id/intake',
    async () => (await import('./presentation/IntakeChecklistScreen')).IntakeChecklistScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
  page(
    '/vehicles/:id/parking',
    async () => (await import('./presentation/ParkingScreen')).ParkingScreen,
    ({ params }) => ({ vehicleId: params.id }),
  ),
  page(
    '/vehicles/:id/key',
    async () => (await import('./presentation/VehicleKeyScreen')).VehicleKeyScreen,
    ({ params }) => ({ vehicleId: params.id }),
  ),
];
