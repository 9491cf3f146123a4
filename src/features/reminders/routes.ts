/*
 * Maps two paths to screens that are imported on demand; the :id in the second becomes the
 * screen's vehicleId.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/reminders', async () => (await import('./presentation/RemindersScreen')).RemindersScreen),
  page(
    '/vehicles/:id/reminders',
    async () => (await import('./presentation/VehicleRemindersScreen')).VehicleRemindersScreen,
    ({ params }) => ({ vehicleId: params.id }),
  ),
];
