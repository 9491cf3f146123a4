import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page(
    '/appointment-requests',
    async () => (await import('./presentation/AppointmentRequestsScreen')).AppointmentRequestsScreen,
  ),
];
