import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/bookings', async () => (await import('./presentation/BookingAgendaScreen')).BookingAgendaScreen),
  page('/booking-settings', async () => (await import('./presentation/BookingSettingsScreen')).BookingSettingsScreen),
];
