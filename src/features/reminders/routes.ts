import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/reminders', async () => (await import('./presentation/RemindersScreen')).RemindersScreen),
  page(
    '/vehicles/:id/reminders',
    async () => (await import('./presentation/VehicleRemindersScreen')).VehicleRemindersScreen,
    ({ params }) => ({ vehicleId: params.id }),
  ),
];
