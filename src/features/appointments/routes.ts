import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/appointment-requests',
    async () => (await import('./presentation/AppointmentRequestsScreen')).AppointmentRequestsScreen,
  ),
];
