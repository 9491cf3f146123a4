import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

const agenda = async () => (await import('./presentation/BookingAgendaScreen')).BookingAgendaScreen;

export const routes: readonly Route[] = [
  page('/bookings', agenda),
  // Until the other requests of customers have their page, this leads to those who have booked a time.
  page('/appointment-requests', agenda),
  page('/booking-settings', async () => (await import('./presentation/BookingSettingsScreen')).BookingSettingsScreen),
];
