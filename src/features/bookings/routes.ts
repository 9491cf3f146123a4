/*
 * Ties the booking paths to their screens, which are imported dynamically to keep their code out
 * of the initial load.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/bookings', async () => (await import('./presentation/BookingAgendaScreen')).BookingAgendaScreen),
  page('/booking-settings', async () => (await import('./presentation/BookingSettingsScreen')).BookingSettingsScreen),
];
